/** @jest-environment node */
import { DEMO_API_KEYS, DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins.ts';
import type { RunningExchange } from '../../../local-exchange/server.ts';
import { startTestExchange } from '../../testing/startTestExchange.ts';
import { until } from '../../testing/until.ts';
import { MMKVStorage } from '../storage/MMKVStorage.ts';
import type { AccountSummaryRecord } from '../types/account.ts';
import { createTestClient } from './testing/createTestClient.ts';
import type { ZolvantClient } from './ZolvantClient.ts';

const PERPETUAL = 'BTC-PERPETUAL';

let exchange: RunningExchange;
let client: ZolvantClient;
/**
 * Both callbacks and tests read this variable at call time, so once `start` has assigned a new
 * array, the counts in a test begin at zero again.
 */
let events: string[];

/** Starts a client with what earlier ones have stored on the device. */
function start(skipRestoreSession = false): ZolvantClient {
  events = [];
  client = createTestClient(exchange, {
    skipRestoreSession,
    callbacks: {
      // The client stores the country only in the branch that restores a session, so a start with
      // `skipRestoreSession` yields `connect undefined`.
      onConnect: ({ country }) => events.push(`connect ${country}`),
      onDisconnect: ({ type }) => events.push(`${type} gone`),
      onLogin: () => events.push('login'),
      onAnonymous: () => events.push('anonymous'),
      onRequestError: ({ message, response }) => events.push(`${message.method}: ${response.error.message}`),
    },
  });
  return client;
}

/**
 * Acts on the client that `start` made last, so `start` has to come first.
 */
async function logIn(): Promise<void> {
  const [key] = DEMO_API_KEYS;
  if (key) await client.loginByApiKey({ client_id: key.clientId, client_secret: key.clientSecret });
}

/**
 * Counts over both connections together: one handshake on each gives 2 for `public/hello`.
 */
const sent = (method: string) => exchange.control.requests({ method }).length;
const order = { instrument_name: PERPETUAL, direction: 'buy', amount: 10, type: 'market' } as const;
/** Resolves after everything that was sent on either connection so far. */
const catchUp = () =>
  Promise.all(
    [client.mainConnection, client.publicConnection].map((connection) => connection.sendMessage('public/test')),
  );

beforeEach(async () => {
  // A failed handshake ends in the client's `console.error`, which several tests provoke on
  // purpose.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
  // A session that an earlier test stored would be restored at the next start and give `login`
  // where `anonymous` is expected.
  MMKVStorage.clearAll();
});

afterEach(() => jest.restoreAllMocks());

test('the app gets one event for an anonymous start, and another after each break of either connection', async () => {
  expect(await start().connect()).toEqual({ isConnected: true, details: { main: true, public: true } });
  await until(() => events.length === 2);
  await client.getTime();
  exchange.control.dropConnections({ connection: 'public' });
  // A break adds three events, so 2 becomes 5 here and 8 after the next one. The unbroken
  // connection keeps its state, so a single new handshake is enough for the next `connect` and
  // `anonymous`.
  await until(() => events.length === 5);
  exchange.control.dropConnections({ connection: 'main' });
  await until(() => events.length === 8);
  // Gives a surplus event time to arrive before the exact comparison.
  await catchUp();
  const up = ['connect NL', 'anonymous'];
  expect(events).toEqual([...up, 'public gone', ...up, 'main gone', ...up]);
});

test('calls made before the connection are sent once, even if the handshake is interrupted', async () => {
  // Each fault is used up by one request, so it takes two to lose the handshakes of both
  // connections.
  exchange.control.addFault({ method: 'public/hello', isLost: true, once: true });
  exchange.control.addFault({ method: 'public/hello', isLost: true, once: true });
  const names = start().getIndexPriceNames({ extended: true });
  void client.connect();
  // Both handshakes must be under way before the drop, otherwise the break wouldn't interrupt
  // them.
  await until(() => sent('public/hello') === 2);
  exchange.control.dropConnections();
  await expect(names).resolves.toContainEqual(expect.objectContaining({ name: 'btc_usd' }));
  await until(() => events.includes('anonymous'));
  await catchUp();
  expect(sent('public/get_index_price_names')).toBe(1);
  // The breaks themselves are still reported, so they are filtered out. What remains shows that
  // the interrupted handshakes caused no `connect` of their own.
  expect(events.filter((event) => !event.endsWith('gone'))).toEqual(['connect NL', 'anonymous']);
});

test.each([
  ['refuses', { error: { code: 13900, message: 'busy' } }],
  ['misses', { isIgnored: true }],
])('a handshake that the exchange %s is retried', async (_name, fault) => {
  exchange.control.addFault({ method: 'public/hello', ...fault, once: true });
  start();
  for (const { timings } of [client.mainConnection, client.publicConnection]) {
    // `hello` reads these values when it is sent, so they are set before `connect`. It waits for
    // `silenceMs + heartbeatMs`, here 300 ms, and the long `requestTimeoutMs` can't be what ends
    // the wait.
    Object.assign(timings, { silenceMs: 100, heartbeatMs: 200, requestTimeoutMs: 60_000 });
  }
  void client.connect();
  await until(() => events.includes('anonymous'));
  // The first attempts account for two requests, one for each connection. A third one is the
  // retry.
  expect(sent('public/hello')).toBeGreaterThan(2);
});

test('after an outage, the connection that gets through first ends the pause of the other one', async () => {
  void start().connect();
  await until(() => events.includes('anonymous'));
  // Left to its own pause, the public connection would stay down for a minute. The main one ends
  // that pause as soon as its own `public/hello` is answered.
  Object.assign(client.publicConnection.timings, { firstPauseMs: 60_000, longestPauseMs: 60_000 });
  exchange.control.dropConnections();
  await until(() => events.filter((event) => event === 'anonymous').length === 2);
});

test('tickers continue after a break, each delivered once', async () => {
  void start().connect();
  const seen: number[] = [];
  const channel = `incremental_ticker.${PERPETUAL}`;
  client.subscribe<{ mark_price: number }>(channel, ({ data }) => seen.push(data.mark_price));
  await until(() => seen.length > 0);
  exchange.control.freeze();
  exchange.control.dropConnections();
  await until(() => events.filter((event) => event === 'anonymous').length === 2);
  // The second request is the renewed subscription. A notification sent before it could find no
  // subscriber.
  await until(() => sent('public/subscribe') === 2);
  await catchUp();
  // Emptied in place, because the callback keeps pushing into this same array.
  seen.length = 0;
  exchange.control.notify({ channel, type: 'partial', data: { mark_price: 5 } });
  await until(() => seen.length > 0);
  // A second delivery of the same notification would be in `seen` by now.
  await catchUp();
  expect(seen).toEqual([5]);
});

test('without a session an order fails at once and private channels stay closed', async () => {
  void start().connect();
  await until(() => events.includes('anonymous'));
  // Not awaited, as this read stays pending until the login below, while the order after it is
  // rejected at once.
  const waiting = client.getOpenOrders();
  await expect(client.makeOrder(order)).rejects.toMatchObject({ message: 'not_connected' });
  expect(events.at(-1)).toBe('private/buy: not_connected');
  const leave = client.subscribe('user.changes.any.any.100ms', () => {});
  leave();
  // Checked before the login, since that releases the waiting read and the count for it becomes 1.
  expect([sent('private/buy'), sent('private/get_open_orders'), sent('private/subscribe')]).toEqual([0, 0, 0]);

  await logIn();
  await expect(waiting).resolves.toEqual(expect.any(Array));
  expect(events.at(-1)).toBe('login');
  expect(sent('private/get_open_orders')).toBe(1);
});

test('a session and its channels are restored at the next start and after a break', async () => {
  void start().connect();
  await until(() => events.includes('anonymous'));
  await logIn();
  // Shuts this client down without logging out, so the stored session is there for the next one to
  // restore.
  client.clean();

  void start().connect();
  await until(() => events.length === 2);
  // A restored session is reported as `login` alone, with no `anonymous` before it.
  expect(events).toEqual(['connect NL', 'login']);
  const changes: unknown[] = [];
  client.subscribe('user.changes.any.any.100ms', ({ data }) => changes.push(data), { suppressFirstCache: true });
  await until(() => sent('private/subscribe') === 1);

  exchange.control.dropConnections({ connection: 'main' });
  await until(() => events.length === 5);
  expect(events.slice(2)).toEqual(['main gone', 'connect NL', 'login']);
  // The order has to wait for the renewed subscription, or its change could be missed.
  await until(() => sent('private/subscribe') === 2);
  await client.makeOrder(order);
  await until(() => changes.length > 0);
  await catchUp();
  // One order makes one change. A channel subscribed twice after the break would show up here as
  // two.
  expect(changes).toHaveLength(1);
});

test('a login that replaces another one gets its own balances, not those of the previous account', async () => {
  void start().connect();
  await until(() => events.includes('anonymous'));
  await logIn();
  const listen = () => {
    const equities: number[] = [];
    client.subscribe<AccountSummaryRecord>('user.portfolio.any', ({ data }) => equities.push(data.equity));
    return equities;
  };
  const before = listen();
  await until(() => before.length > 0);
  // The first account must own something, or the zero expected from the second one would prove
  // nothing.
  expect(before[0]).toBeGreaterThan(0);

  const newcomer = DEMO_LOGINS.find(({ isNewcomer }) => isNewcomer);
  const hello = await client.loginHello({ email: newcomer?.email });
  await client.loginAuthenticate({ ...hello, password: newcomer?.password ?? '' });
  // Subscribes to the same channel again under the new session. A balance kept from the previous
  // account would arrive first and be above zero.
  const after = listen();
  await until(() => after.length > 0);
  expect(after[0]).toBe(0);
});

test('an order is never sent again after a break, nor held back until the connection returns', async () => {
  void start().connect();
  await until(() => events.includes('anonymous'));
  await logIn();
  // The exchange records the order but its answer never arrives, so the client can't know whether
  // it was executed.
  exchange.control.addFault({ method: 'private/buy', isLost: true });
  const unanswered = client.makeOrder(order);
  await until(() => sent('private/buy') === 1);
  exchange.control.dropConnections();
  await expect(unanswered).rejects.toMatchObject({ message: 'no_answer' });
  // Runs straight after the break, while the connection is still down. A queued order would stay
  // pending here instead of being rejected.
  await expect(client.makeOrder(order)).rejects.toMatchObject({ message: 'not_connected' });
  await until(() => events.filter((event) => event === 'login').length === 2);
  await catchUp();
  // Counted after the second login, when a repeated first order or a held back second one would
  // have been sent.
  expect(sent('private/buy')).toBe(1);
});

test('the status is read over HTTP, and rejects without an answer in time', async () => {
  void start(true).connect();
  await until(() => events.includes('anonymous'));
  expect(events).toEqual(['connect undefined', 'anonymous']);
  exchange.control.answerProbe({ status: 503, body: { maintenance: true } });
  await expect(client.getServerStatus()).resolves.toEqual({ status: 503, resp: { maintenance: true } });
  // The body isn't JSON, so parsing fails and `resp` is undefined, while the status still gets
  // through.
  exchange.control.answerProbe({ status: 502, body: '<h1>Back soon</h1>' });
  await expect(client.getServerStatus()).resolves.toEqual({ status: 502, resp: undefined });
  exchange.control.clearFaults({});
  // The status request uses the path of this method over HTTP, so losing it leaves the
  // three-second limit to reject the call.
  exchange.control.addFault({ method: 'public/test', isLost: true });
  await expect(client.getServerStatus()).rejects.toThrow();
});
