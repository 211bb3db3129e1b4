/** @jest-environment node */
import { Connection } from '../src/api-client/connection/Connection.ts';
import type { ConnectionType } from '../src/api-client/connection/connectionTypes.ts';
import type { OrderBookRecord } from '../src/api-client/connection/OrderBook.ts';
import { SubscriptionManagers } from '../src/api-client/connection/SubscriptionManagers.ts';
import type { ComboRecord, InstrumentRecord, TickerRecord } from '../src/api-client/types/instruments.ts';
import type { PublicTradeRecord } from '../src/api-client/types/orders.ts';
import { ZolvantTypes } from '../src/model/instruments/ZolvantTypes.ts';
import { until } from '../src/testing/until.ts';
import type { Fault } from './Faults.ts';
import { type RunningExchange, startExchange } from './server.ts';

const DAY = 24 * 3600 * 1000;
const PERPETUAL = 'BTC-PERPETUAL';

/**
 * Replaced before each test, so no test sees the prices, faults or request log of another.
 */
let exchange: RunningExchange;
let main: Connection;
let open: Connection;
let managers: SubscriptionManagers;
let closeReasons: string[];

// `managers` needs both connections, while their callbacks need `managers`. This works because the
// callbacks read the variable only when they run, and nothing connects before the last line, when
// it is set.
beforeEach(async () => {
  exchange = await startExchange();
  closeReasons = [];
  const connect = (type: ConnectionType) => {
    const connection = new Connection();
    // Pauses of a few milliseconds keep the test of reconnecting short.
    Object.assign(connection.timings, { firstPauseMs: 5, longestPauseMs: 20 });
    connection.init({
      getConnectionDetails: async () => {
        // Asks over HTTP for the connection details, which the exchange returns by connection
        // type, so each connection finds the free port of this test's exchange.
        const response = await fetch(`${exchange.url}/api/v2/public/services`);
        const { result } = await response.json();
        return { type, ...result[type] };
      },
      callbacks: {
        onConnect: ({ details }) => managers.resubscribe(details),
        onDisconnect: (details, reason) => {
          // Collects the reasons of both connections in one list, in the order in which they
          // occur.
          closeReasons.push(reason);
          managers.clearCache(details);
        },
        onSubscriptionData: (message) => managers.handleSubscriptions(message),
      },
    });
    return connection;
  };
  main = connect('main');
  open = connect('public');
  managers = new SubscriptionManagers({ mainConnection: main, publicSubConnection: open });
  await Promise.all([main.connect(), open.connect()]);
});

// The clients are cleaned up before the exchange closes, since they would otherwise take its end
// for a lost connection and try to reconnect.
afterEach(async () => {
  main.clean();
  open.clean();
  await exchange.close();
});

/**
 * Goes over the main connection, which no test logs in. Error answers reject the promise with
 * their code.
 */
const ask = <Result>(method: string, params?: Record<string, unknown>) => main.sendMessage<Result>(method, params);

/** Subscribes to a channel and returns a list that collects its notifications. */
function listen<Data>(channel: string): Data[] {
  // The returned list keeps growing after the function has returned. Tests therefore wait on its
  // length or its last element rather than on the call itself.
  const seen: Data[] = [];
  managers.subscribe<Data>(channel, ({ data }) => seen.push(data));
  return seen;
}

test('instruments match their names and have valid markets, and the legs of combos are listed', async () => {
  const instruments = await ask<InstrumentRecord[]>('public/get_instruments', { currency: 'any' });
  const tickers = await ask<TickerRecord[]>('public/tickers_by_currency', { currency: 'any' });
  const combos = await ask<ComboRecord[]>('public/get_combos', { currency: 'any' });
  const names = new Set(instruments.map(({ instrument_name }) => instrument_name));
  // Compares the parts read from the name with the record's members. A name that can't be split
  // yields undefined for each part, so it counts as wrong as soon as one of these members is set.
  const wrong = instruments.filter((record) => {
    const parts = ZolvantTypes.splitInstrument(record.instrument_name);
    return (['kind', 'future_type', 'base_currency', 'quote_currency', 'settlement_currency'] as const).some(
      (member) => parts?.[member] !== record[member],
    );
  });
  // A bid amount of 0 means that there is no bid, so its price can't cross the ask; an ask must
  // exist. The mark price needs its own check for being finite, because comparisons with NaN are
  // false and would let it pass.
  const unsound = tickers.filter(({ mark_price, best_bid_price, best_bid_amount, best_ask_price, best_ask_amount }) => {
    const isCrossed = best_bid_amount > 0 && best_bid_price >= best_ask_price;
    return isCrossed || best_ask_amount <= 0 || mark_price > best_ask_price || !Number.isFinite(mark_price);
  });
  expect(wrong).toEqual([]);
  expect(unsound).toEqual([]);
  // An empty or partial list would pass the two checks above without proving anything, so the
  // number of different kinds is fixed as well.
  expect(new Set(instruments.map(({ kind }) => kind)).size).toBe(5);
  // A combo must itself be listed as an instrument under its id, just like each of its legs.
  expect(combos.map(({ id }) => id).filter((id) => !names.has(id))).toEqual([]);
  expect(combos.flatMap(({ legs }) => legs).filter((leg) => !names.has(leg.instrument_name))).toEqual([]);
});

test('implied prices of combos are calculated from their legs', async () => {
  // The combo and its legs are read one after another, so prices must stand still in between for
  // the sums to match.
  exchange.control.freeze();
  const combos = await ask<ComboRecord[]>('public/get_combos', { currency: 'BTC' });
  const tickerOf = (name: string) => exchange.control.readInstrument({ name }).ticker;
  for (const strategy of ['CS', 'CCAL', 'FS']) {
    // If no such combo exists, the empty legs make the check of the amounts fail, which is easier
    // to read than an error from destructuring undefined.
    const { id, legs } = combos.find((combo) => combo.id.startsWith(`BTC-${strategy}-`)) ?? { id: '', legs: [] };
    const [bought, sold] = legs.map((leg) => tickerOf(leg.instrument_name));
    expect(legs.map(({ amount }) => amount)).toEqual([1, -1]);
    // Selling the combo means selling the first leg at its bid and buying back the second at its
    // ask. With legs quoted 0.050/0.052 and 0.030/0.031, the implied bid is 0.050 - 0.031 = 0.019
    // and the implied ask 0.052 - 0.030 = 0.022. Eight digits leave room for rounding errors of
    // the subtraction.
    expect(tickerOf(id)).toMatchObject({
      implied_bid: expect.closeTo((bought?.best_bid_price ?? 0) - (sold?.best_ask_price ?? 0), 8),
      implied_ask: expect.closeTo((bought?.best_ask_price ?? 0) - (sold?.best_bid_price ?? 0), 8),
    });
  }
  exchange.control.freeze({ isFrozen: false });
});

test('partial updates of tickers and books add up to the full state, also for a later subscriber', async () => {
  const tickers = listen<TickerRecord>(`incremental_ticker.${PERPETUAL}`);
  const books = listen<OrderBookRecord>(`book.${PERPETUAL}.100ms`);
  // Two notifications each mean that at least one update has been merged into the first state.
  await until(() => tickers.length > 1 && books.length > 1);
  // A plain socket without the managers, so that the test sees the first notification as it was
  // sent and not after merging.
  const other = new WebSocket(`ws://localhost:${exchange.port}/ws/api/v2`);
  const first = new Promise<TickerRecord>((resolve) => {
    other.onmessage = ({ data }) => {
      const { params } = JSON.parse(data);
      // Only notifications have `params`; the answer to the subscription itself is passed over.
      // Later calls of `resolve` have no effect, so the first notification is kept.
      if (params) resolve(params.data);
    };
  });
  // Sending on a socket that is still connecting would throw.
  await new Promise((resolve) => {
    other.onopen = resolve;
  });
  // From here on, the price set below is meant to be the only change, so the ticker asked for
  // afterwards stays the final state to compare with.
  exchange.control.freeze();
  const channels = [`incremental_ticker.${PERPETUAL}`];
  other.send(JSON.stringify({ jsonrpc: '2.0', id: 1, method: 'public/subscribe', params: { channels } }));
  exchange.control.setPrice({ name: 'btc_usd', price: 90000 });
  const ticker = await ask<TickerRecord>('public/ticker', { instrument_name: PERPETUAL });
  expect(ticker.index_price).toBe(90000);
  // The notifications arrive separately from the answer, so both lists have to catch up with it
  // first.
  await until(() => tickers.at(-1)?.index_price === 90000 && books.at(-1)?.bids.has(ticker.best_bid_price));
  expect(tickers.at(-1)).toEqual(ticker);
  // Spreading the map gives its [price, amount] pairs in order, so this also checks that the
  // merged book still begins with its best price.
  expect([...(books.at(-1)?.bids ?? [])][0]).toEqual([ticker.best_bid_price, ticker.best_bid_amount]);
  expect([...(books.at(-1)?.asks ?? [])][0]).toEqual([ticker.best_ask_price, ticker.best_ask_amount]);
  // Compares only the names of the members, in order, which shows that a later subscriber starts
  // with a full ticker and not with a partial one. The values may date from before the new price.
  expect(Object.keys(await first)).toEqual(Object.keys(ticker));
  other.close();
});

test('pages of trades have no gaps or duplicates, and new trades follow them', async () => {
  const page = (params: object) =>
    ask<{ trades: PublicTradeRecord[]; has_more: boolean }>('public/get_last_trades_by_instrument', {
      instrument_name: PERPETUAL,
      ...params,
    });
  const live = listen<PublicTradeRecord[]>(`trades.${PERPETUAL}.100ms`);
  exchange.control.freeze();
  // Without the freeze, a new trade between these requests would shift the pages against each
  // other.
  const whole = await page({ count: 9 });
  const first = await page({ count: 4 });
  // Trades come newest first, so the last one of a page has its lowest number. If the newest trade
  // is 100, the first page holds 100 to 97, and the second one ends at 96 and reaches down to 92,
  // together the nine of `whole`.
  const second = await page({ count: 5, end_seq: (first.trades.at(-1)?.trade_seq ?? 0) - 1, historical: true });
  expect([...first.trades, ...second.trades]).toEqual(whole.trades);
  expect(whole).toMatchObject({ trades: { length: 9 }, has_more: true });
  exchange.control.freeze({ isFrozen: false });
  // `until` returns the value that ended the wait, here the list itself, from which the first
  // batch is taken.
  const [news = []] = await until(() => live.length > 0 && live);
  const newest = whole.trades[0]?.trade_seq ?? 0;
  expect(Math.min(...news.map(({ trade_seq }) => trade_seq))).toBeGreaterThan(newest);
});

test('expired instruments close, and new ones are listed', async () => {
  const states = listen<{ instrument_name: string; state: string }>('instrument.state.any.any');
  const before = await ask<InstrumentRecord[]>('public/get_instruments', { currency: 'any' });
  // `subscribe` returns before the exchange has the request. Moving the clock earlier could make
  // instruments expire unnoticed, so this waits until the request log shows the subscription.
  await until(() => exchange.control.requests({ method: 'public/subscribe' }).length);
  exchange.control.moveClock({ ms: 2 * DAY });
  const now = await ask<number>('public/get_time');
  const after = new Set((await ask<InstrumentRecord[]>('public/get_instruments')).map((one) => one.instrument_name));
  // An instrument that expires exactly now counts as expired.
  const expired = before.filter(({ expiration_timestamp }) => expiration_timestamp <= now);
  expect(expired.length).toBeGreaterThan(0);
  // Works in both directions: whatever has disappeared must have expired, and whatever has expired
  // must have disappeared.
  expect(before.filter((record) => !after.has(record.instrument_name))).toEqual(expired);
  const started = [...after].filter((name) => !before.some(({ instrument_name }) => instrument_name === name));
  // Expects one notification for each instrument that closed or was listed, so a missing one makes
  // the wait fail.
  await until(() => states.length === expired.length + started.length);
  expect(states.filter(({ state }) => state === 'started').map((one) => one.instrument_name)).toEqual(started);
});

// The private methods fail because the connection is not logged in. Each failure must also appear
// in the request log with the same code.
test.each([
  ['public/nothing', {}, -32601],
  ['private/buy', {}, 13009],
  ['private/subscribe', { channels: ['user.lock'] }, 13009],
  ['public/ticker', { instrument_name: 'BTC-1JAN20' }, 13020],
])('%s with %j fails with %i', async (method, params, code) => {
  await expect(ask(method, params)).rejects.toMatchObject({ code });
  expect(exchange.control.requests({ method })).toMatchObject([{ method, params, error: code }]);
});

test('unreadable messages do not end the exchange', async () => {
  // The first frame is valid JSON but no object, the second is cut off in the middle, so parsing
  // succeeds for one and fails for the other.
  for (const frame of ['null', '{"meth']) {
    const socket = new WebSocket(`ws://localhost:${exchange.port}/ws/api/v2`);
    // Either an answer or a closed socket will do; what counts is that the exchange still answers
    // the main connection afterwards.
    const answered = new Promise((resolve) => {
      socket.onmessage = resolve;
      socket.onclose = resolve;
    });
    socket.onopen = () => socket.send(frame);
    await answered;
    socket.close();
  }
  await expect(ask('public/get_time')).resolves.toBeGreaterThan(0);
});

const error = { code: 11051, message: 'maintenance' };

// `answer` is what the client gets while the fault is active, `isDone` whether the exchange
// carried out the request all the same, and `late` what arrives once the faults are cleared. A
// lost answer and a lost request look alike to the client and differ only in `isDone`.
test.each<[string, Omit<Fault, 'method'>, { answer?: object; isDone: boolean; late?: object }]>([
  ['refuses', { error }, { answer: { error }, isDone: false }],
  ['answers null', { result: null }, { answer: { result: null }, isDone: false }],
  ['loses the answer', { isLost: true }, { isDone: true }],
  ['loses the request', { isIgnored: true }, { isDone: false }],
  ['holds the answer back', { isHeld: true }, { isDone: true, late: { result: ['volume.trades'] } }],
  [
    'is meant for another channel',
    { channel: 'book.*', error },
    { answer: { result: expect.any(Array) }, isDone: true },
  ],
])('a fault that %s', async (_name, fault, { answer, isDone, late }) => {
  const frames: { id?: number; method?: string }[] = [];
  const socket = new WebSocket(`ws://localhost:${exchange.port}/ws/api/v2`);
  socket.onmessage = ({ data }) => frames.push(JSON.parse(data));
  await new Promise((resolve) => {
    socket.onopen = resolve;
  });
  const send = (id: number, method: string, params = {}) => socket.send(JSON.stringify({ id, method, params }));
  const answerTo = (id: number) => frames.find((frame) => frame.id === id);
  // The pattern covers the subscription but not `public/get_time`, which therefore stays usable as
  // a marker.
  exchange.control.addFault({ method: 'public/subscr*', ...fault });
  send(1, 'public/subscribe', { channels: ['volume.trades'] });
  send(2, 'public/get_time');
  // The second request is sent after the first on the same socket. Once it is answered, whatever
  // the first one causes right away is expected to have arrived, so a missing answer can be told
  // from a slow one.
  await until(() => answerTo(2));
  // A notification proves that the subscription exists, even if its answer was lost or held back.
  expect(frames.some(({ method }) => method === 'subscription')).toBe(isDone);
  // Without an expected answer this compares undefined with undefined, since `find` returns that
  // when no frame has the id.
  expect(answerTo(1)).toEqual(answer && expect.objectContaining(answer));
  exchange.control.clearFaults();
  if (late) expect(await until(() => answerTo(1))).toMatchObject(late);
  socket.close();
});

test('a fault can hit a single request, and the request log contains no secrets', async () => {
  const { control } = exchange;
  control.addFault({ method: 'public/get_time', error, once: true });
  // The first request uses up the fault, so the same request succeeds right after it.
  await expect(ask('public/get_time')).rejects.toEqual(error);
  await expect(ask('public/get_time')).resolves.toBeGreaterThan(0);
  // One secret lies at the top level and one in a nested object, since the log has to hide both.
  await ask('public/test', { client_secret: 'hidden', nested: { password: 'hidden' } });
  expect(JSON.stringify(control.requests())).not.toContain('hidden');
});

test('connections can be dropped, closed with a reason and refused, and the app reconnects', async () => {
  const { control } = exchange;
  const prices = listen<{ price: number }>('zolvant_price_index.btc_usd');
  await ask('public/get_time');
  // Makes sure that the subscription works before anything is disconnected.
  await until(() => prices.length);
  // Must come before the closing, or the app could reconnect at once and 'not_opened' would never
  // be reported.
  control.refuseConnections();
  control.closeConnections({ reason: 'over_limit', connection: 'main' });
  await until(() => closeReasons.includes('not_opened'));
  expect(closeReasons[0]).toBe('over_limit');
  // Only the main connection was named, so the other one has to survive.
  expect(open.isOpen).toBe(true);
  control.dropConnections();
  await until(() => !open.isOpen);
  // Counted after the drop. More prices than this can only come in if the app has also renewed its
  // subscription, not just its connection.
  const seen = prices.length;
  // Also ends the refusal of connections, without which the wait below would never finish.
  control.clearFaults();
  await until(() => main.isOpen && open.isOpen && prices.length > seen);
});

test('HTTP answers like the socket, and the control interface works over it', async () => {
  const post = async (path: string, body: unknown) =>
    (await fetch(`${exchange.url}${path}`, { method: 'POST', body: JSON.stringify(body) })).json();
  // Keeps the price set next from moving before it is read back.
  await post('/control/freeze', {});
  await post('/control/setPrice', { name: 'eth_usd', price: 5000 });
  const params = { index_name: 'eth_usd' };
  expect(await post('/api/v2', { method: 'public/get_index_price', params })).toMatchObject({
    result: { index_price: 5000 },
  });
  await post('/control/answerProbe', { status: 503, body: { error: 'maintenance' } });
  const probe = await fetch(`${exchange.url}/api/v2/public/test`);
  // The status and the body both have to come through as they were set, since the probe is
  // answered in place of the usual method.
  expect([probe.status, await probe.json()]).toEqual([503, { error: 'maintenance' }]);
  expect((await fetch(`${exchange.url}/%2e%2e/%2e%2e/package.json`)).status).toBe(404);
});
