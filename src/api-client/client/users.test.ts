/** @jest-environment node */
import { DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins.ts';
import type { RunningExchange } from '../../../local-exchange/server.ts';
import { startTestExchange } from '../../testing/startTestExchange.ts';
import { until } from '../../testing/until.ts';
import { MMKVStorage } from '../storage/MMKVStorage.ts';
import { createTestClient } from './testing/createTestClient.ts';
import type { ZolvantClient } from './ZolvantClient.ts';

// Requests always belong to the right user, whatever happens to connections, logins and answers.

const MAINTENANCE = { code: 11051, message: 'system_maintenance' };
const LOST = { code: 13009, message: 'unauthorized', data: { reason: 'session_not_found' } };
const CHANGES = 'user.changes.any.any.100ms';

let exchange: RunningExchange;
let client: ZolvantClient;
let events: string[];

beforeEach(async () => {
  MMKVStorage.clearAll();
  // This also hides what `Connection` logs when a callback throws, so remove it while searching
  // for such an error.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
  exchange.control.freeze();
  events = [];
  client = createTestClient(exchange, {
    callbacks: {
      onLogin: () => events.push('login'),
      onAnonymous: () => events.push('anonymous'),
      onLogout: () => events.push('logout'),
      onUserReplaced: () => events.push('replaced'),
      onRequestError: ({ message }) => events.push(`${message.method} failed`),
    },
  });
  // Not awaited, as an open connection isn't enough: tests start after the 'anonymous' event. It
  // is then removed, so that a test finds only events of its own.
  void client.connect();
  await until(() => events.includes('anonymous'));
  events.length = 0;
});

afterEach(() => jest.restoreAllMocks());

/**
 * Logs in with two calls: the answer to the hello is passed on with the password.
 */
async function logIn(username: 'trader' | 'newcomer', scope?: string): Promise<void> {
  const login = DEMO_LOGINS.find(({ email }) => email.startsWith(username));
  const hello = await client.loginHello({ email: login?.email });
  await client.loginAuthenticate({ ...hello, password: login?.password ?? '', scope });
}

const whoAmI = async () => (await client.getAccountSummaries({})).username;
const sent = (method: string) => exchange.control.requests({ method }).length;
const fail = (method: string, fault: object) => exchange.control.addFault({ method, ...fault });

/** Breaks the connections until `comeBack`. */
async function breakLine(): Promise<void> {
  // Refusing comes first. The other way round, the client could be back within 10 ms, before the
  // exchange refuses it.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !client.mainConnection.isOpen);
}

const comeBack = () => exchange.control.refuseConnections({ isRefusing: false });

describe('a request that waits for the connection', () => {
  // Turns both outcomes into a string at once, so a rejection during the step is already handled.
  const ask = () =>
    client.getOpenOrders().then(
      () => 'answered',
      (error) => error.data.reason,
    );

  // Each row has a name, whether the trader logs in before the break, the step that ends the
  // waiting, and the outcome.
  test.each<[string, boolean, () => unknown, string]>([
    ['is sent when the session of its user is restored', true, comeBack, 'answered'],
    ['is dropped when its user logs out', true, () => client.logout(), 'user_gone'],
    [
      'is dropped when somebody else logs in',
      true,
      async () => {
        const login = logIn('newcomer');
        // `sent` counts from the start of the test, so 4 means two requests for the trader's login
        // and two for this one. They arrive although connections are still refused.
        await until(() => sent('public/login') === 4);
        comeBack();
        await login;
      },
      'user_gone',
    ],
    [
      'waits for a login if nobody was logged in',
      false,
      async () => {
        comeBack();
        await until(() => events.includes('anonymous'));
        await logIn('newcomer');
      },
      'answered',
    ],
  ])('%s', async (_name, hasUser, step, outcome) => {
    if (hasUser) await logIn('trader');
    await breakLine();
    // Otherwise the last case could take an older 'anonymous' for that of the new connection.
    events.length = 0;
    const answer = ask();
    await step();
    // Needed after a logout, which leaves the line broken. For the other steps it changes nothing.
    comeBack();
    expect(await answer).toBe(outcome);
    await until(() => client.mainConnection.isOpen);
    // A further round trip gives a request that was wrongly kept the time to arrive before the
    // count is checked.
    await client.getTime();
    expect(sent('private/get_open_orders')).toBe(outcome === 'answered' ? 1 : 0);
    expect(events).not.toContain('private/get_open_orders failed');
  });
});

describe('a login that replaces another one', () => {
  test('holds back private requests meanwhile, and drops them with their user', async () => {
    await logIn('trader');
    // The second login stops half-way: its bind request arrives and is counted, but isn't answered
    // until the fault is cleared.
    fail('public/bind_access_token', { isHeld: true });
    const login = logIn('newcomer');
    // The first of the two was the trader's own login.
    await until(() => sent('public/bind_access_token') === 2);
    const orders = client.getOpenOrders();
    // Must fail while the bind is still held, whereas the request for open orders waits. It
    // rejects as 'not_connected' although the socket is open.
    await expect(
      client.makeOrder({ instrument_name: 'BTC-PERPETUAL', direction: 'buy', amount: 10, type: 'market' }),
    ).rejects.toMatchObject({
      message: 'not_connected',
    });
    exchange.control.clearFaults({ method: 'public/bind_access_token' });
    await expect(orders).rejects.toMatchObject({ data: { reason: 'user_gone' } });
    await login;
    // The failed order was reported and added an event, which is left out here. The dropped
    // request for open orders isn't reported at all.
    expect(events.filter((event) => !event.endsWith('failed'))).toEqual(['login', 'replaced', 'login']);
    expect(await whoAmI()).toBe('newcomer');
  });

  test.each([
    ['refused', { error: LOST }],
    ['not answered', { isLost: true }],
  ])('leaves the first one in use if it is %s', async (_name, fault) => {
    await logIn('trader');
    // Set after the first login, which keeps the usual 15 seconds. Without it, the unanswered case
    // would wait that long.
    client.mainConnection.timings.requestTimeoutMs = 100;
    fail('public/bind_access_token', { ...fault, once: true });
    // The orders are requested only if the second login fails. If it succeeded, the result would
    // be undefined and the next check would fail.
    const orders = logIn('newcomer').catch(() => client.getOpenOrders());
    await expect(orders).resolves.toEqual(expect.any(Array));
    expect(await whoAmI()).toBe('trader');
    expect(events).not.toContain('replaced');
  });
});

describe('a stored session after a break', () => {
  test.each([
    ['is temporarily refused', { error: MAINTENANCE }],
    ['gets no answer', { isLost: true }],
  ])('is kept, and restored by a later connection, when it %s', async (_name, fault) => {
    await logIn('trader');
    client.mainConnection.timings.requestTimeoutMs = 100;
    events.length = 0;
    // Each fault spoils one bind, so two attempts fail and the third restores the session. The
    // failures in between must cause no event.
    for (let count = 0; count < 2; count++) fail('public/bind_access_token', { ...fault, once: true });
    exchange.control.dropConnections({ connection: 'main' });
    await until(() => events.includes('login'));
    expect(events).toEqual(['login']);
    expect(await whoAmI()).toBe('trader');
  });
});

test('a private channel waits for a session that may read it', async () => {
  const seen: unknown[] = [];
  client.subscribe(CHANGES, ({ data }) => seen.push(data));
  client.subscribe('address_book', () => {});
  // Subscriptions are collected and sent a moment later, so a count taken at once would be 0 in
  // any case.
  await client.getTime();
  expect(sent('private/subscribe')).toBe(0);
  await client.loginByApiKey({ client_id: 'demo-read', client_secret: 'demo-read-secret' });
  // Changes that are sent before the subscription is confirmed could be missed.
  await client.subscriptionManagers.settled(CHANGES);
  exchange.control.burst({ account: 'trader', count: 1 });
  await until(() => seen.length > 0);
});

test('a recovered session subscribes and loads again as after a login, a regular token refresh does not', async () => {
  await logIn('trader');
  client.subscribe(CHANGES, () => {});
  await client.subscriptionManagers.settled(CHANGES);
  events.length = 0;
  expect(await client.mainConnection.refreshSession()).toBe('renewed');
  await client.getTime();
  // The one subscription is that from the login. Both kinds of renewal return 'renewed', so only
  // the events and this count tell them apart.
  expect([events, sent('private/subscribe')]).toEqual([[], 1]);
  expect(await client.mainConnection.recoverSession()).toBe('renewed');
  await client.subscriptionManagers.settled(CHANGES);
  expect([events, sent('private/subscribe')]).toEqual([['login'], 2]);
});

describe('a logout', () => {
  test.each([
    ['that the exchange refuses', { error: LOST }],
    ['without an answer', { isLost: true }],
  ])('%s ends the login at once, and the app closes the connection', async (_name, fault) => {
    await logIn('trader');
    client.mainConnection.logoutTimeoutMs = 100;
    fail('private/logout', fault);
    events.length = 0;
    const loggedOut = client.logout();
    // Checked before the promise is awaited: `logout` has to report the end before it returns,
    // whatever the exchange answers later.
    expect(events).toEqual(['logout']);
    expect(await loggedOut).toBe(true);
    await until(() => events.includes('anonymous'));
    expect(client.getAuthData()).toBeNull();
    expect(events).not.toContain('private/logout failed');
  });

  test('during a break ends the login, which is not restored with the connection', async () => {
    await logIn('trader');
    await breakLine();
    events.length = 0;
    const loggedOut = client.logout();
    expect(events).toEqual(['logout']);
    // Resolves before the line is back, so it can't depend on an answer.
    expect(await loggedOut).toBe(true);
    comeBack();
    await until(() => events.includes('anonymous'));
    // This one bind belongs to the login before the break. Restoring the session would have sent a
    // second.
    expect(sent('public/bind_access_token')).toBe(1);
  });
});
