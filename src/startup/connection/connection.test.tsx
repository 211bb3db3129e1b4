import { act } from '@testing-library/react';
import { DEMO_API_KEYS, DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { IS_SWITCHING_ACCOUNT, IS_SWITCHING_TO_MAIN_ACCOUNT } from '../../api-client/storage/storageKeys';
import { saveApiKey } from '../../api-client/storage/storedApiKey';
import { reloadApp } from '../../platform/reload/reloadApp';
import { secureStore } from '../../platform/secure-store/secureStore';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { isAccountSwitch } from './accountSwitch';

jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

const account = 'trader@zolvant.example';
const [key] = DEMO_API_KEYS;
if (!key) throw new Error('no key');

let exchange: RunningExchange;
let app: StartedApp;
let logged: jest.SpyInstance;

beforeEach(async () => {
  MMKVStorage.clearAll();
  logged = jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange);
  await until(() => app.status.initialized);
});

afterEach(() => jest.restoreAllMocks());

const sent = (method: string) => exchange.control.requests({ method }).length;
const inventory = () => app.store.getState().inventory;
const username = () => app.store.getState().user.username;

/** Answers the next call of each method as if the session were lost. */
function loseSession(): void {
  const methods = ['private/get_account_summaries', 'private/get_positions', 'private/get_open_orders', 'private/buy'];
  for (const method of methods) {
    exchange.control.addFault({
      method,
      error: { code: 13009, message: 'unauthorized', data: { reason: 'session_not_found' } },
      once: true,
    });
  }
}

const order = { instrument_name: 'BTC-PERPETUAL', amount: 10, type: 'market', direction: 'buy' } as const;

const askAll = (withOrder = false) =>
  act(() =>
    Promise.allSettled([
      app.client.getAccountSummaries({}),
      app.client.getPositionsByCurrency({ currency: 'any' }),
      app.client.getOpenOrders(),
      withOrder && app.client.makeOrder(order),
    ]),
  );

test('instruments load without hidden currencies, and follow what opens and closes', async () => {
  expect(app.status).toMatchObject({ connected: true, serverStatus: 200, isConnecting: false });
  await until(() => inventory().currencySymbols.length > 0);
  expect(inventory().currencySymbols).not.toContain('EURR');
  expect(inventory().allCurrencySymbols).toContain('EURR');

  const dated = Object.keys(inventory().futures).filter((future) => !future.includes('PERPETUAL'));
  const [name = ''] = dated;
  const loads = sent('public/get_instruments');
  const report = (instrument_name: string, state: string) =>
    exchange.control.notify({ channel: 'instrument.state.any.any', data: { instrument_name, state } });
  const seen = new Set([Object.keys(inventory().futures).length]);
  const unsubscribe = app.store.subscribe(() => seen.add(Object.keys(inventory().futures).length));
  for (const future of dated) report(future, 'closed');
  await until(() => !inventory().instruments[name]);
  expect(seen.size).toBe(2);
  unsubscribe();
  for (let count = 0; count < 5; count++) report(name, 'created');
  await until(() => !!inventory().instruments[name]);
  expect(sent('public/get_instruments')).toBe(loads + 1);

  const combos = Object.keys(inventory().combosDetails);
  const [combo = ''] = combos;
  for (const id of combos) report(id, 'closed');
  await until(() => !inventory().combosDetails[combo]);
  report(combo, 'created');
  await until(() => !!inventory().combosDetails[combo]);
  expect([sent('public/get_combo_details'), sent('public/get_combos')]).toEqual([1, 1]);
  for (const id of combos) report(id, 'created');
  await until(() => Object.keys(inventory().combosDetails).length === combos.length);
  expect([sent('public/get_combo_details'), sent('public/get_combos')]).toEqual([1, 2]);
});

test('a login is saved with its user, and no secret is logged', async () => {
  await app.logIn();
  const [saved] = mobileSessionsManager.getActiveSessionsInfo();
  expect(saved).toMatchObject({ email: account, username: 'trader', isTest: false, isCurrent: true });
  await act(() => app.client.loginByApiKey({ client_id: 'demo-full', client_secret: 'hunter2' }).catch(() => {}));
  await act(() => app.client.getTicker({ instrument_name: 'NO-SUCH' }).catch(() => {}));
  expect(logged).toHaveBeenCalledWith(expect.stringContaining('public/ticker failed: '));
  expect(JSON.stringify(logged.mock.calls)).not.toContain('hunter2');
});

test('a lost session is recovered once for all failed requests, without a message', async () => {
  await app.logIn();
  exchange.control.forgetRequests();
  loseSession();
  await askAll();
  await until(() => sent('public/bind_access_token') === 1);
  expect(sent('public/auth')).toBe(1);
  expect([username(), app.toasts]).toEqual(['trader', []]);
  await expect(app.client.getOpenOrders()).resolves.toEqual(expect.any(Array));
});

test('a lost session is also recovered while the phone’s keychain can’t be read', async () => {
  await app.logIn();
  jest.spyOn(secureStore, 'getItem').mockRejectedValue(new Error('locked'));
  loseSession();
  await askAll();
  await expect(app.client.getOpenOrders()).resolves.toEqual(expect.any(Array));
  expect([username(), app.toasts]).toEqual(['trader', []]);
});

test('an order that was refused because of a lost session is reported, and not sent again', async () => {
  await app.logIn();
  loseSession();
  await askAll(true);
  await until(() => app.toasts.length > 0);
  expect(app.toasts).toEqual(['Your request was not carried out. Please try again.']);
  expect([username(), sent('private/buy')]).toEqual(['trader', 1]);
});

test('a session that cannot be recovered ends with one message, and the app continues without it', async () => {
  await app.logIn();
  exchange.control.addFault({ method: 'public/auth', error: { code: 13009, message: 'unauthorized' } });
  loseSession();
  await askAll(true);
  await until(() => username() === '' && app.status.connected && !app.status.isConnecting && app.toasts.length > 0);
  expect(app.toasts).toEqual(['Your authorization token has expired. Please log in again.']);
  expect(mobileSessionsManager.getActiveSessions()).toEqual([]);
  expect(app.client.getAuthData()).toBeNull();
});

test.each([
  ['continues', undefined, ['trader'], []],
  [
    'ends with a message if it can no longer be refreshed',
    { code: 13009, message: 'unauthorized' },
    ['trader', ''],
    ['Your authorization token has expired. Please log in again.'],
  ],
])('a session that expired while the connection was down %s', async (_name, error, usernames, toasts) => {
  await app.logIn();
  const [name = '', tokens] = (await mobileSessionsManager.getCurrentSessionData()) ?? [];
  if (tokens) await mobileSessionsManager.setSessionData(name, { ...tokens, expires_in: 0 });
  if (error) exchange.control.addFault({ method: 'public/auth', error });
  const seen = new Set([username()]);
  app.store.subscribe(() => seen.add(username()));
  exchange.control.moveClock({ ms: 20 * 60_000 });
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  await until(() => sent('public/auth') > 0 && username() === usernames.at(-1) && app.toasts.length === toasts.length);
  await until(() => app.status.connected && !app.status.isConnecting && !app.status.isLoggingIn);
  expect([[...seen], app.toasts, app.client.getAuthData() !== null]).toEqual([usernames, toasts, !error]);
});

test('with a stored API key, the app logs in again once for all failed requests', async () => {
  await app.logIn();
  saveApiKey(app.store.getState().user.id, { accessKey: key.clientId, accessSecret: key.clientSecret });
  exchange.control.forgetRequests();
  loseSession();
  await askAll();
  await until(() => !app.status.isLoggingIn && sent('private/get_account_summary') === 1);
  expect(sent('public/auth')).toBe(1);
  expect([username(), app.toasts]).toEqual(['trader', []]);
});

test('a session dropped by the exchange is recovered with the API key, and its orders stay current', async () => {
  await app.logIn();
  saveApiKey(app.store.getState().user.id, { accessKey: key.clientId, accessSecret: key.clientSecret });
  // As another page does that has logged in again first
  await mobileSessionsManager.removeSessionData(app.client.mainConnection.sessionName);
  exchange.control.forgetRequests();
  exchange.control.endSessions({ account });
  await until(() => sent('public/auth') > 0 && app.client.getAuthData() !== null && !app.status.isLoggingIn);
  await app.client.subscriptionManagers.settled('user.changes.any.any.100ms');
  const [order = ''] = exchange.control.burst({ account, count: 1 });
  await until(() => !!app.store.getState().user.openOrders['BTC-PERPETUAL']?.[order]);
  expect(app.toasts).toEqual([]);
});

test('after a break, the server status is known, and until a reconnect whether it was too many requests', async () => {
  exchange.control.answerProbe({ status: 503, body: {} });
  exchange.control.refuseConnections({});
  exchange.control.closeConnections({ reason: 'over_limit' });
  await until(() => app.status.serverStatus === 503);
  expect(app.status).toMatchObject({ connected: false, requestsOverLimit: true });
  exchange.control.clearFaults({});
  await until(() => app.status.connected);
  expect(app.status).toMatchObject({ serverStatus: 200, requestsOverLimit: false });
});

test('a browser that is back online reconnects at once', async () => {
  const { mainConnection, publicConnection } = app.client;
  for (const { timings } of [mainConnection, publicConnection]) timings.firstPauseMs = timings.longestPauseMs = 60_000;
  exchange.control.dropConnections();
  await until(() => !app.status.connected && !mainConnection.isOpen && !publicConnection.isOpen);
  act(() => void window.dispatchEvent(new Event('online')));
  await until(() => app.status.connected);
});

test('a switch to another account reloads the app, which may skip the lock for a minute', async () => {
  const [login] = DEMO_LOGINS;
  await act(async () => {
    const hello = await app.client.loginHello({ email: login?.email });
    await app.client.loginAuthenticate({ ...hello, password: login?.password ?? '' });
  });
  await until(() => app.status.isLoaded && !app.status.isLoggingIn);
  act(() => app.status.setIsAuthenticated(true));
  const accounts = await app.client.getSubaccounts();
  const subaccount = accounts.find(({ type }) => type === 'subaccount');
  await act(() => app.client.loginToSubaccount({ accountId: subaccount?.id ?? 0 }));
  await until(() => jest.mocked(reloadApp).mock.calls.length === 1);
  const mark = MMKVStorage.getItem(IS_SWITCHING_ACCOUNT) ?? '';
  expect(isAccountSwitch(mark)).toBe(true);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  expect([mark, 'true', 'false'].map(isAccountSwitch)).toEqual([false, false, false]);
  jest.mocked(Date.now).mockRestore();

  // The next start completes the switch back to the main account, but must not skip the lock
  MMKVStorage.deleteItem(IS_SWITCHING_ACCOUNT);
  MMKVStorage.setItem(IS_SWITCHING_TO_MAIN_ACCOUNT, 'true');
  // Only a start does: in browsers, another tab may have begun the switch
  exchange.control.dropConnections();
  await until(() => !app.status.connected);
  await until(() => app.status.connected && !app.status.isConnecting && !app.status.isLoggingIn);
  expect([username(), sent('public/exchange_token')]).toEqual(['trader_hedge', 1]);
  app.stop();
  app = startApp(exchange);
  await until(() => jest.mocked(reloadApp).mock.calls.length === 2);
  await until(() => username() === 'trader');
  expect(MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT)).toBe('false');
  expect(MMKVStorage.getItem(IS_SWITCHING_ACCOUNT)).toBeNull();
});
