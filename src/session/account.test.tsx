/*
 * Runs the account hooks in a started app against a local exchange, covering scopes, subaccounts,
 * broker links and a second client. The tests act through hooks or the client, and inject faults
 * or held answers on the exchange to force failures and late replies. Answers arrive
 * asynchronously, so the tests wait for a state before they check it. Storage is emptied and a new
 * exchange started before each test, as saved logins would otherwise carry over.
 */
import { act } from '@testing-library/react';
import { DEMO_API_KEYS, DEMO_LOGINS } from '../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../local-exchange/server';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { useVirtualZolvantClient } from '../startup/connection/useVirtualZolvantClient';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import { useAccountScopes } from './useAccountScopes';
import { useLinkedBrokers } from './useLinkedBrokers';
import { useSubaccounts } from './useSubaccounts';

// Replaced so that code which reloads the app can't do so in the middle of a test.
jest.mock('../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

let exchange: RunningExchange;

beforeEach(async () => {
  MMKVStorage.clearAll();
  // Silences the log output, including errors that the injected faults may cause.
  // `restoreAllMocks` brings the console back after each test.
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
});

afterEach(() => jest.restoreAllMocks());

/**
 * Returns only once startup has finished, so a login in a test doesn't run into it.
 */
async function start<Result>(useHook: () => Result) {
  const started = startApp(exchange, useHook);
  await until(() => started.status.initialized);
  return started;
}

test('scopes and subaccounts are those of the current login, not of the previous user', async () => {
  const app = await start(() => ({ scopes: useAccountScopes(), ...useSubaccounts({ withPortfolio: true }) }));
  const none = { read: false, write: false };
  expect(app.hook.scopes).toEqual({ account: none, trade: none, wallet: none, blockRfq: none });
  // The hook must not even ask for subaccounts while nobody is logged in.
  expect(exchange.control.requests({ method: 'private/get_subaccounts' })).toEqual([]);

  await app.logIn('demo-read');
  await until(() => app.hook.subaccounts.length > 0);
  const reads = { read: true, write: false };
  expect(app.hook.scopes).toEqual({ account: reads, trade: reads, wallet: reads, blockRfq: reads });
  expect(app.hook.subaccounts[0]).toMatchObject({ type: 'main', portfolio: { btc: { currency: 'BTC' } } });

  exchange.control.addFault({ method: 'private/get_subaccounts', error: { code: 13028, message: 'busy' } });
  // Compared by identity below: a failed reload has to leave the very same list in place, not an
  // empty or rebuilt one.
  const before = app.hook.subaccounts;
  await act(() => app.hook.initSubaccounts());
  expect(app.hook.subaccounts).toBe(before);

  // The answer comes after another user has logged in
  exchange.control.clearFaults();
  exchange.control.addFault({ method: 'private/get_subaccounts', isHeld: true });
  // Deliberately not awaited. The request belongs to the first user, and its answer is held back
  // until the second one has logged in.
  const load = app.hook.initSubaccounts();
  const newcomer = DEMO_LOGINS.find(({ username }) => username === 'newcomer');
  // Logs in on the client directly, in two steps: the values returned by the hello are passed on
  // together with the password.
  await act(async () => {
    const hello = await app.client.loginHello({ email: newcomer?.email });
    await app.client.loginAuthenticate({ ...hello, password: newcomer?.password ?? '' });
  });
  await until(() => app.store.getState().user.username === 'newcomer');
  // Removing the fault lets the held answer through, now that the store has the new user. Awaiting
  // `load` then makes sure the late answer has been handled before the list is checked.
  exchange.control.clearFaults();
  await act(() => load);
  await until(() => app.hook.subaccounts.length > 0);
  // The late answer, meant for the previous user, must not have put any of that user's accounts in
  // the list.
  expect(app.hook.subaccounts.map(({ username }) => username)).toEqual(['newcomer']);
});

test('a read-only login stays read-only in a subaccount', async () => {
  const app = await start(useAccountScopes);
  await app.logIn('demo-read');
  const subaccount = (await app.client.getSubaccounts()).find(({ type }) => type === 'subaccount');
  await act(() => app.client.loginToSubaccount({ accountId: subaccount?.id ?? 0 }));
  // As the app does after a switch
  app.stop();
  // Nobody logs in here. The new app has to pick up the subaccount from the session that the
  // switch left behind.
  const next = await start(useAccountScopes);
  await until(() => next.store.getState().user.id === subaccount?.id && next.status.isLoaded);
  const reads = { read: true, write: false };
  expect(next.hook).toEqual({ account: reads, trade: reads, wallet: reads, blockRfq: reads });
  // The stored scope has to agree with the hook, and a subaccount must not count as the main
  // account.
  expect(next.store.getState().user.scope).toMatchObject({ trade: reads, wallet: reads, mainaccount: false });
  // A write has to be refused as well, so the limit is more than what the hook reports.
  await expect(next.client.cancelAllOrders()).rejects.toMatchObject({ code: 13021 });
});

test("the answer to a broker's invitation shows in every list, and a refused change has no effect", async () => {
  const account = 'trader';
  for (const code of ['a', 'b']) exchange.control.inviteByBroker({ account, code });
  // Two separate uses of the hook, as on two screens, to show that a change made in one reaches
  // the other.
  const app = await start(() => ({ list: useLinkedBrokers(), other: useLinkedBrokers() }));
  await app.logIn('demo-full');
  await until(() => app.hook.list.linkedBrokers.length === 2 && app.hook.other.linkedBrokers.length === 2);

  const statesOf = ({ linkedBrokers }: ReturnType<typeof useLinkedBrokers>) => linkedBrokers.map(({ state }) => state);
  expect(await act(() => app.hook.list.editBroker({ broker_code: 'a', state: 'rejected' }))).toBe(true);
  // The list that made the change shows it as soon as the call is done. The other one catches up
  // later, which is why it is waited for.
  expect(statesOf(app.hook.list)).toEqual(['rejected', 'pending']);
  await until(() => statesOf(app.hook.other)[0] === 'rejected');

  exchange.control.addFault({ method: 'private/edit_broker_link', error: { code: 11044, message: 'refused' } });
  // A refusal is reported as `false` rather than thrown, and the second invitation stays pending.
  expect(await act(() => app.hook.list.editBroker({ broker_code: 'b', state: 'connected' }))).toBe(false);
  expect(statesOf(app.hook.list)).toEqual(['rejected', 'pending']);
});

test.each([true, false])(
  "a login on a second client is saved and leaves the app's own session alone (test network: %s)",
  async (isTest) => {
    // The hook supplies a client of its own next to the app's. It isn't connected until asked, so
    // each test connects it and waits.
    const app = await start(() => useVirtualZolvantClient(isTest));
    await act(() => app.hook.connectVirtualZolvantClient());
    await until(() => app.hook.connected);
    const { virtualZolvantClient: client } = app.hook;
    const [key] = DEMO_API_KEYS;
    await act(() => client.loginByApiKey({ client_id: key?.clientId ?? '', client_secret: key?.clientSecret ?? '' }));
    // The login is saved for the account list even though it came from the second client, along
    // with the network it belongs to.
    await until(() => mobileSessionsManager.getActiveSessionsInfo().length === 1);
    expect(mobileSessionsManager.getActiveSessionsInfo()).toMatchObject([
      { username: 'trader', isTest, isCurrent: true },
    ]);
    // The app's own client must still be logged out, although both clients run in the same app.
    expect(app.client.getAuthData()).toBeNull();
    app.stop();
    // Stopping the app also has to close the second connection, or it would outlive the hook that
    // opened it.
    expect(client.mainConnection.isOpen).toBe(false);
  },
);

test('a second client restores a saved login only on request', async () => {
  const app = await start(() => useVirtualZolvantClient(false, true));
  await app.logIn('demo-full');
  await act(() => app.hook.connectVirtualZolvantClient());
  await until(() => app.hook.connected);
  const { virtualZolvantClient: client } = app.hook;
  // The app's login is already saved at this point, yet connecting alone must not log the second
  // client in. Only the explicit call below restores it.
  expect(client.getAuthData()).toBeNull();
  await expect(client.restoreSession()).resolves.toMatchObject({ sessionRestored: true });
});
