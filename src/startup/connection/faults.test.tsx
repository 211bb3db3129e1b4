import { act } from '@testing-library/react';
import { DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { saveApiKey } from '../../api-client/storage/storedApiKey';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';

// How the app copes with failures of the exchange.

const BUSY = { code: 10028, message: 'too_many_requests' };
const MAINTENANCE = { code: 11051, message: 'system_maintenance' };
const EXPIRED = 'Your authorization token has expired. Please log in again.';

let exchange: RunningExchange;
let app: StartedApp;

beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'warn', 'error', 'debug'] as const)
    jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  exchange.control.freeze();
});

afterEach(() => jest.restoreAllMocks());

async function start(): Promise<void> {
  app = startApp(exchange);
  await until(() => app.status.initialized && !app.status.isConnecting);
}

const user = () => app.store.getState().user;
const inventory = () => app.store.getState().inventory;
const sent = (method: string) => exchange.control.requests({ method }).length;
const isUsable = () => app.status.connected && !app.status.isConnecting && !app.status.isLoggingIn;

async function logIn(username = 'trader'): Promise<void> {
  const { email, password = '' } = DEMO_LOGINS.find((login) => login.username === username) ?? {};
  await act(async () => {
    const hello = await app.client.loginHello({ email });
    await app.client.loginAuthenticate({ ...hello, password });
  });
}

async function logInWithKey(): Promise<void> {
  await act(() => app.client.loginByApiKey({ client_id: 'demo-full', client_secret: 'demo-full-secret' }));
  await until(() => isUsable() && user().username === 'trader');
  saveApiKey(user().id, { accessKey: 'demo-full', accessSecret: 'demo-full-secret' });
}

describe('the app can be used, and loads the missing data later', () => {
  test.each([
    ['answered by null', { result: null }],
    ['refused', { error: BUSY }],
  ])('when everything that a login loads is temporarily %s', async (_name, fault) => {
    await start();
    exchange.control.addFault({ method: 'private/get_*', ...fault });
    exchange.control.addFault({ method: 'private/list_*', ...fault });
    await logIn();
    await until(() => isUsable());
    exchange.control.clearFaults();
    await until(() => user().username === 'trader' && Object.keys(user().openOrders).length > 0);
    await until(() => mobileSessionsManager.getActiveSessionsInfo().length === 1);
  });

  test.each([
    ['public/get_currencies', { result: null }],
    ['public/get_instruments', { error: MAINTENANCE }],
    ['public/get_instruments', { result: [] }],
  ])('when %s fails at the start', async (method, fault) => {
    exchange.control.addFault({ method, ...fault, once: true });
    await start();
    expect(inventory().currencySymbols).toEqual([]);
    await until(() => inventory().currencySymbols.length > 0 && Object.keys(inventory().instruments).length > 0);
  });

  test('when the session ends while the data load', async () => {
    await start();
    exchange.control.addFault({ method: 'private/get_open_orders', isHeld: true });
    await logIn();
    await until(() => sent('private/get_open_orders') > 0);
    exchange.control.endSessions({ account: 'trader' });
    await until(() => app.client.getAuthData() === null);
    await until(() => isUsable());
    expect(user().username).toBe('');
  });
});

describe('a session', () => {
  test.each([
    ['public/bind_access_token', { error: MAINTENANCE }],
    ['public/bind_access_token', { error: BUSY }],
  ])('is kept when %s is temporarily refused after a break', async (method, fault) => {
    await start();
    await logIn();
    await until(() => user().username === 'trader' && isUsable());
    for (let count = 0; count < 3; count++) exchange.control.addFault({ method, ...fault, once: true });
    exchange.control.dropConnections();
    await until(() => !app.status.connected);
    await until(() => isUsable());
    expect([user().username, app.toasts]).toEqual(['trader', []]);
  });

  test.each([
    ['is recovered with its API key, orders included', undefined, 'trader', []],
    ['is recovered although the key is temporarily refused', MAINTENANCE, 'trader', []],
    ['ends when the key is refused', { code: 13004, message: 'invalid_credentials' }, '', [EXPIRED]],
  ])('that expired offline %s', async (_name, error, username, complaints) => {
    await start();
    await logInWithKey();
    const [name = '', tokens] = (await mobileSessionsManager.getCurrentSessionData()) ?? [];
    if (tokens) await mobileSessionsManager.setSessionData(name, { ...tokens, expires_in: 0 });
    if (error) exchange.control.addFault({ method: 'public/auth', error, once: username !== '' });
    exchange.control.endSessions({ account: 'trader', reason: 'connection_lost' });
    exchange.control.forgetRequests();
    await until(() => !app.status.connected);
    await until(() => sent('public/auth') > 0 && isUsable() && user().username === username);
    await until(() => app.toasts.length === complaints.length);
    expect(app.toasts).toEqual(complaints);
    if (!username) return;
    await until(() => app.client.getAuthData() !== null);
    await app.client.subscriptionManagers.settled('user.changes.any.any.100ms');
    const [order = ''] = exchange.control.burst({ account: 'trader', count: 1 });
    await until(() => !!user().openOrders['BTC-PERPETUAL']?.[order]);
  });
});

const wrongScope = { code: 13004, message: 'invalid_credentials', data: { invalid: 'scope_or_secret' } };
type Left = {
  username: string;
  logouts: number;
  hasKey?: boolean;
  /** The user's data, and with them what they are typing, stay without interruption. */
  isKept?: boolean;
};
const endings: [what: string, end: () => unknown, left: Left][] = [
  ['the user logs out', () => app.client.logout(), { username: '', logouts: 1 }],
  [
    'the exchange ends the session',
    () => exchange.control.endSessions({ account: 'trader' }),
    { username: '', logouts: 1 },
  ],
  [
    'the scopes of the login have changed',
    () => {
      exchange.control.addFault({ method: 'private/get_open_orders', error: wrongScope, once: true });
      return app.client.getOpenOrders().catch(() => {});
    },
    { username: '', logouts: 1 },
  ],
  ['another user logs in', () => logIn('newcomer'), { username: 'newcomer', logouts: 0 }],
  ['the connection breaks', () => exchange.control.dropConnections(), { username: 'trader', logouts: 0, isKept: true }],
  [
    'the connection breaks, as an iPhone reports it',
    () => exchange.control.closeConnections({ reason: 'Stream end encountered' }),
    { username: 'trader', logouts: 0, isKept: true },
  ],
  [
    'the exchange ends a session that has a key',
    () => exchange.control.endSessions({ account: 'trader' }),
    { username: 'trader', logouts: 0, hasKey: true, isKept: true },
  ],
];

test.each(endings)(
  "a user's screens close when they log out, and only then: %s",
  async (_what, end, { hasKey, isKept = false, ...left }) => {
    await start();
    await (hasKey ? logInWithKey() : logIn());
    await until(() => user().username === 'trader' && isUsable());
    const { client } = app;
    const session = client.getAuthData();
    const { user: owner } = client.mainConnection;
    const names = new Set<string>();
    app.store.subscribe(() => names.add(user().username));
    await act(async () => void (await end()));
    await until(() => client.getAuthData() !== session);
    await until(
      () => isUsable() && user().username === left.username && (client.getAuthData() !== null) === !!left.username,
    );
    expect(user().logouts).toBe(left.logouts);
    expect(names.has('')).toBe(!isKept);
    // Requests in progress belong to them, and are reported to nobody else
    expect(client.mainConnection.user === owner).toBe(isKept);
  },
);

test.each([
  ['a password', logIn],
  ['an API key', logInWithKey],
])('a session from %s whose tokens another page has refreshed continues in both', async (_name, enter) => {
  await start();
  await enter();
  await until(() => mobileSessionsManager.getActiveSessionsInfo().length === 1);
  const other = startApp(exchange);
  await until(() => other.status.isLoaded);
  await act(() => other.client.mainConnection.refreshSession());

  const invalid = { code: 13009, message: 'unauthorized', data: { reason: 'invalid_token' } };
  exchange.control.addFault({ method: 'private/get_open_orders', error: invalid, once: true });
  await act(async () => void (await app.client.getOpenOrders().catch(() => {})));
  const tokenOf = ({ client }: StartedApp) => client.getAuthData()?.access_token;
  await until(() => tokenOf(app) === tokenOf(other) && isUsable() && user().username === 'trader');
  expect(app.toasts).toEqual([]);
});

test('a page whose session the exchange has ended says so, and does not enter the login of another page', async () => {
  await start();
  await logIn('newcomer');
  await until(() => user().username === 'newcomer' && isUsable());
  const page = app;
  await start();
  await logInWithKey();
  exchange.control.endSessions({ account: 'newcomer' });
  await until(() => page.toasts.length > 0 && page.status.connected && !page.status.isConnecting);
  expect([page.store.getState().user.username, page.toasts]).toEqual(['', [EXPIRED]]);
  expect([user().username, app.toasts]).toEqual(['trader', []]);
});

describe('a login that replaces another one', () => {
  test('clears the data of the previous user, even before the new user is known', async () => {
    await start();
    await logIn();
    await until(() => user().username === 'trader' && isUsable());
    exchange.control.addFault({ method: 'private/get_account_summaries', error: BUSY });
    const names = new Set<string>();
    await logIn('newcomer');
    app.store.subscribe(() => names.add(user().username));
    await until(() => isUsable());
    expect([user().username, user().openOrders, user().countryCode]).toEqual(['', {}, 'NL']);
    exchange.control.clearFaults();
    await until(() => user().username === 'newcomer');
    expect([...names]).toEqual(['', 'newcomer']);
  });

  test('saves both logins, even if the summary of the first one arrives late', async () => {
    await start();
    exchange.control.addFault({ method: 'private/get_account_summary', isHeld: true });
    await logIn();
    await until(() => sent('private/get_account_summary') === 1);
    await logIn('newcomer');
    await until(() => sent('private/get_account_summary') === 2);
    exchange.control.clearFaults();
    const logins = () => mobileSessionsManager.getActiveSessionsInfo();
    await until(() => logins().length === 2);
    expect(logins().map(({ username, isCurrent }) => [username, isCurrent])).toEqual([
      ['trader', false],
      ['newcomer', true],
    ]);
  });

  test('is not affected by settings that were saved for the first one', async () => {
    await start();
    await logIn();
    await until(() => user().username === 'trader' && isUsable());
    exchange.control.addFault({ method: 'private/account_settings', isHeld: true, once: true });
    const saved = app.store.dispatch(userAsyncActions.setAccountSettings({ email_margin_call: false }));
    await logIn('newcomer');
    await until(() => user().username === 'newcomer' && isUsable());
    exchange.control.clearFaults();
    await act(async () => void (await saved));
    expect(user().accountSettings.emailMarginCall).toBe(true);
  });
});

test('an order placed while its channel is refused shows as soon as the channel is back', async () => {
  await start();
  exchange.control.addFault({ method: 'private/subscribe', error: BUSY });
  await logIn();
  await until(() => user().username === 'trader' && isUsable());
  const [order = ''] = exchange.control.burst({ account: 'trader', count: 1 });
  exchange.control.clearFaults();
  await until(() => !!user().openOrders['BTC-PERPETUAL']?.[order]);
});

test('an instrument that closes while the list is loading is left out', async () => {
  exchange.control.addFault({ method: 'public/get_instruments', isHeld: true });
  app = startApp(exchange);
  await until(() => sent('public/get_instruments') === 1);
  exchange.control.notify({
    channel: 'instrument.state.any.any',
    data: { instrument_name: 'BTC-PERPETUAL', state: 'closed' },
  });
  await until(() => sent('public/subscribe') > 0);
  exchange.control.clearFaults();
  await until(() => !!inventory().instruments['ETH-PERPETUAL']);
  expect(inventory().instruments['BTC-PERPETUAL']).toBeUndefined();
});

test('a notification without data keeps what the user may do', async () => {
  await start();
  await logIn();
  await until(() => user().walletType.wallet);
  const before = user().walletType;
  for (const channel of ['user.wallet_type', 'user.position_lock', 'user.lock']) {
    exchange.control.notify({ channel, data: null });
  }
  exchange.control.setPositionLock({ account: 'trader', locked: true });
  await until(() => user().isPositionLocked);
  expect(user().walletType).toEqual(before);
});
