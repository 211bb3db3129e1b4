import { act } from '@testing-library/react';
import { DEMO_API_KEYS, DEMO_LOGINS } from '../../local-exchange/accounts/demoLogins.ts';
import type { RunningExchange } from '../../local-exchange/server.ts';
import { MMKVStorage } from '../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager.ts';
import type { LinkedBrokerRecord } from '../api-client/types/brokers.ts';
import { useVirtualZolvantClient } from '../startup/connection/useVirtualZolvantClient';
import { readHook } from '../testing/readHook';
import { type StartedApp, startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange.ts';
import { until } from '../testing/until.ts';
import { useAccountScopes } from './useAccountScopes';
import { useLinkedBrokers } from './useLinkedBrokers';
import { useSubaccounts } from './useSubaccounts';

let exchange: RunningExchange;
let app: StartedApp;

beforeEach(async () => {
  MMKVStorage.clearAll();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
});

afterEach(() => jest.restoreAllMocks());

/** Starts the app with a screen that uses the hook, and gives what the hook gave last. */
async function startWith<Result>(useHook: () => Result): Promise<{ readonly current: Result }> {
  const hook = readHook(useHook);
  app = startApp(exchange.port, hook.screen);
  await until(() => app.status.initialized);
  return hook;
}

async function logInWith(clientId: string): Promise<void> {
  const secret = DEMO_API_KEYS.find((key) => key.clientId === clientId)?.clientSecret ?? '';
  await act(() => app.client.loginByApiKey({ client_id: clientId, client_secret: secret }));
}

test('a screen knows the rights of the login and the accounts of the user, not those of the user before', async () => {
  const screen = await startWith(() => ({ scopes: useAccountScopes(), ...useSubaccounts({ withPortfolio: true }) }));
  const none = { read: false, write: false };
  expect(screen.current.scopes).toEqual({ account: none, trade: none, wallet: none, blockRfq: none });
  expect(exchange.control.requests({ method: 'private/get_subaccounts' })).toEqual([]);

  await logInWith('demo-read');
  await until(() => screen.current.subaccounts.length > 0);
  const reads = { read: true, write: false };
  expect(screen.current.scopes).toEqual({ account: reads, trade: reads, wallet: reads, blockRfq: reads });
  expect(screen.current.subaccounts[0]).toMatchObject({ type: 'main', portfolio: { btc: { currency: 'BTC' } } });

  exchange.control.addFault({ method: 'private/get_subaccounts', error: { code: 13028, message: 'busy' } });
  const before = screen.current.subaccounts;
  await act(() => screen.current.initSubaccounts());
  expect(screen.current.subaccounts).toBe(before);

  const newcomer = DEMO_LOGINS.find(({ username }) => username === 'newcomer');
  await act(async () => {
    await app.client.logout();
    const hello = await app.client.loginHello({ email: newcomer?.email });
    await app.client.loginAuthenticate({ ...hello, password: newcomer?.password ?? '' });
  });
  await until(() => app.store.getState().user.username === 'newcomer');
  expect(screen.current.subaccounts).toEqual([]);
});

test('an invitation of a broker is answered, and a refused change leaves it as it was', async () => {
  const screen = await startWith(useLinkedBrokers);
  const invitation = { broker_code: 'a', state: 'pending', confirmations_shared: true, confirmations_required: false };
  const links = [invitation, { ...invitation, broker_code: 'b' }] as LinkedBrokerRecord[];
  const edit = jest.fn();
  Object.assign(app.client, { getLinkedBrokers: async () => ({ links }), editLinkedBroker: edit });
  await logInWith('demo-full');
  await until(() => screen.current.linkedBrokers.length === 2);

  edit.mockResolvedValueOnce({}).mockRejectedValueOnce(new Error('refused'));
  await act(() => screen.current.editBroker({ broker_code: 'a', state: 'rejected' }));
  await act(() => screen.current.editBroker({ broker_code: 'b', state: 'connected' }));
  expect(screen.current).toMatchObject({
    linkedBrokers: [{ ...invitation, state: 'rejected' }, links[1]],
    isLoading: false,
  });
});

test.each([true, false])(
  'a login on a second client, test network %s, is kept and leaves the app alone',
  async (isTest) => {
    const screen = await startWith(() => useVirtualZolvantClient(isTest));
    await act(() => screen.current.connectVirtualZolvantClient());
    await until(() => screen.current.connected);
    const { virtualZolvantClient: client } = screen.current;
    const [key] = DEMO_API_KEYS;
    await act(() => client.loginByApiKey({ client_id: key?.clientId ?? '', client_secret: key?.clientSecret ?? '' }));
    await until(() => mobileSessionsManager.getActiveSessionsInfo().length === 1);
    expect(mobileSessionsManager.getActiveSessionsInfo()).toMatchObject([
      { username: 'trader', isTest, isCurrent: true },
    ]);
    expect(app.client.getAuthData()).toBeNull();
    app.stop();
    expect(client.mainConnection.isOpen).toBe(false);
  },
);

test('a second client takes up a saved login only when it is told to', async () => {
  const screen = await startWith(() => useVirtualZolvantClient(false, true));
  await logInWith('demo-full');
  await act(() => screen.current.connectVirtualZolvantClient());
  await until(() => screen.current.connected);
  const { virtualZolvantClient: client } = screen.current;
  expect(client.getAuthData()).toBeNull();
  await expect(client.restoreSession()).resolves.toMatchObject({ sessionRestored: true });
});
