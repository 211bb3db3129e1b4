/** @jest-environment node */
import { until } from '../../testing/until.ts';
import { Connection } from './Connection.ts';
import type { OrderBookRecord } from './OrderBook.ts';
import { type ChannelCallback, SubscriptionManagers } from './SubscriptionManagers.ts';
import { FakeExchange } from './testing/FakeExchange.ts';

/**
 * Both names matter beyond the tests: channels starting with "incremental_ticker." and "book." are
 * the ones whose partial notifications reach listeners as full records.
 */
const TICKER = 'incremental_ticker.BTC-PERPETUAL';
const BOOK = 'book.BTC-PERPETUAL.100ms';

let exchange: FakeExchange;
let connections: Connection[];
let managers: SubscriptionManagers;

beforeEach(async () => {
  exchange = await FakeExchange.start();
  // The order of the types matters: the destructuring below takes the first connection as the main
  // one and the second as the public one.
  connections = (['main', 'public'] as const).map((type) => {
    const connection = new Connection();
    // Pauses and timeouts of a few milliseconds let the tests run through reconnects and repeated
    // subscriptions without fake timers.
    Object.assign(connection.timings, { firstPauseMs: 5, longestPauseMs: 20, channelPauseMs: 5, channelTimeoutMs: 50 });
    connection.init({
      getConnectionDetails: async () => exchange.details(type),
      callbacks: {
        // These callbacks read `managers` only when they run, so it may be assigned after `init`,
        // but it has to exist before `connect` is called.
        onConnect: ({ details }) => {
          managers.resubscribe(details);
          connection.sendWaitingRequests();
        },
        onDisconnect: (details, reason) => managers.clearCache(details, reason),
        onSubscriptionData: (message) => managers.handleSubscriptions(message),
      },
    });
    return connection;
  });
  const [mainConnection, publicSubConnection] = connections as [Connection, Connection];
  managers = new SubscriptionManagers({ mainConnection, publicSubConnection });
  await Promise.all(connections.map((connection) => connection.connect()));
});

afterEach(() => {
  for (const connection of connections) connection.clean();
});

/** The requests so far, for example "public/subscribe a,b". */
const requests = () => exchange.received.map(({ method, params }) => `${method} ${params?.channels}`);

/**
 * `seen` stays the same array for the whole test, so a test can empty it with `length = 0` and go
 * on collecting with the same listener.
 */
function collect<Data>(): { seen: Data[]; listener: ChannelCallback<Data> } {
  const seen: Data[] = [];
  return { seen, listener: ({ data }) => seen.push(data) };
}

test('listeners of one channel share a subscription, which ends with the last of them', async () => {
  const [first, second] = [collect(), collect()];
  const leave = managers.subscribe('trades.X', first.listener);
  managers.subscribe('trades.X', second.listener);
  managers.subscribe('user.lock', first.listener);
  // Three subscriptions give two requests: one for both listeners of trades.X, and one for
  // user.lock, which goes over the other connection. The list is sorted below because two
  // connections have no fixed order between them.
  await until(() => requests().length === 2);
  expect(requests().sort()).toEqual(['private/subscribe user.lock', 'public/subscribe trades.X']);

  exchange.notify('trades.X', 'full', [1]);
  await until(() => second.seen.length === 1);
  leave();
  exchange.notify('trades.X', 'full', [2]);
  await until(() => second.seen.length === 2);
  // The first listener comes before the second in the delivery loop, so once the second has [2],
  // the first would have it too if it were still subscribed.
  expect(first.seen).toEqual([[1]]);

  managers.unsubscribe('trades.X', second.listener);
  await until(() => requests().length === 3);
  expect(requests()[2]).toBe('public/unsubscribe trades.X');
});

test('a later listener gets the last notification, unless it wants only new ones', async () => {
  const [first, second, third] = [collect(), collect(), collect()];
  managers.subscribe('trades.X', first.listener);
  await until(() => requests().length === 1);
  exchange.notify('trades.X', 'full', 'old');
  await until(() => first.seen.length > 0);
  managers.subscribe('trades.X', second.listener);
  managers.subscribe('trades.X', third.listener, { suppressFirstCache: true });
  // The last notification is delivered in a microtask, so nothing has arrived when `subscribe`
  // returns. Awaiting a resolved promise lets the microtasks queued before it run, for both
  // listeners.
  expect(second.seen).toEqual([]);
  await Promise.resolve();
  expect([second.seen, third.seen]).toEqual([['old'], []]);
});

test('a listener that throws or unsubscribes does not affect the others', async () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { seen, listener } = collect();
  // `leaving` is declared further down, which works because this listener runs only on a
  // notification. It removes `leaving` while the delivery loop is already going through a copy of
  // the listeners, so only the check before each call can skip it.
  managers.subscribe('trades.X', () => {
    managers.unsubscribe('trades.X', leaving.listener);
    throw new Error('broken screen');
  });
  const leaving = collect();
  managers.subscribe('trades.X', leaving.listener);
  managers.subscribe('trades.X', listener);
  await until(() => requests().length === 1);
  exchange.notify('trades.X', 'full', 1);
  // The collecting listener subscribed last, so by the time it has the data, the turn of `leaving`
  // has passed.
  await until(() => seen.length > 0);
  expect(leaving.seen).toEqual([]);
  expect(complaint).toHaveBeenCalled();
  complaint.mockRestore();
});

test('listeners always get the full ticker', async () => {
  const { seen, listener } = collect();
  managers.subscribe(TICKER, listener);
  await until(() => requests().length === 1);
  // This partial comes before any full ticker, so there is nothing to apply it to, and the first
  // data seen have to be those of the full one.
  exchange.notify(TICKER, 'partial', { mark_price: 1 });
  exchange.notify(TICKER, 'full', { mark_price: 2, stats: { high: 3, low: 1 } });
  exchange.notify(TICKER, 'partial', { stats: { high: 4, low: 1 } });
  await until(() => seen.length >= 2);
  // Checked after the update: the high is still 3 here, so the update must not change an object
  // that a listener already holds.
  expect(seen[0]).toEqual({ mark_price: 2, stats: { high: 3, low: 1 } });
  expect(seen.at(-1)).toEqual({ mark_price: 2, stats: { high: 4, low: 1 } });
});

test('listeners always get the full, sorted order book, and a gap restarts it', async () => {
  const { seen, listener } = collect<OrderBookRecord>();
  // Spread into arrays because Jest compares Maps without regard to their order, and the order of
  // the levels is what matters here.
  const sides = () => seen.map(({ bids, asks }) => [[...bids], [...asks]]);
  managers.subscribe(BOOK, listener);
  await until(() => requests().length === 1);
  // Both sides arrive with the worst price first, so they have to be sorted: bids become 10, 9 and
  // asks 11, 12.
  exchange.notify(BOOK, 'full', {
    change_id: 1,
    bids: [
      [9, 1],
      [10, 1],
    ],
    asks: [
      [12, 1],
      [11, 1],
    ],
  });
  await until(() => seen.length > 0);
  // Covers the three kinds of change: amount 0 removes the bid at 10, the new bid at 9.5 has to be
  // sorted in before 9, and the ask at 12 keeps its place with the new amount 5.
  exchange.notify(BOOK, 'partial', {
    change_id: 2,
    prev_change_id: 1,
    bids: [
      [10, 0],
      [9.5, 2],
    ],
    asks: [[12, 5]],
  });
  await until(() => seen.some(({ change_id }) => change_id === 2));
  expect(sides()[0]).toEqual([
    [
      [10, 1],
      [9, 1],
    ],
    [
      [11, 1],
      [12, 1],
    ],
  ]);
  expect(sides().at(-1)).toEqual([
    [
      [9.5, 2],
      [9, 1],
    ],
    [
      [11, 1],
      [12, 5],
    ],
  ]);

  seen.length = 0;
  // The last change applied was 2, but this one follows 3, so a change is missing. The channel is
  // unsubscribed and subscribed again, and the bid at 8 must never reach the listener.
  exchange.notify(BOOK, 'partial', { change_id: 4, prev_change_id: 3, bids: [[8, 8]], asks: [] });
  await until(() => requests().length === 3);
  expect(requests()).toEqual([`public/subscribe ${BOOK}`, `public/unsubscribe ${BOOK}`, `public/subscribe ${BOOK}`]);
  exchange.notify(BOOK, 'full', { change_id: 5, bids: [[7, 7]], asks: [] });
  await until(() => seen.length > 0);
  expect(sides()[0]).toEqual([[[7, 7]], []]);
});

describe('a channel that the exchange does not send', () => {
  const refusal = { error: { code: 10028, message: 'too_many_requests' } };

  test.each([
    ['temporarily refused', () => refusal],
    ['not answered', () => undefined],
    ['answered by null', () => ({ result: null })],
    ['left out of the answer', () => ({ result: [] })],
  ])('%s, is requested again, and its old value is dropped', async (_name, answer) => {
    const { seen, listener } = collect();
    const events: string[] = [];
    managers.subscribe(TICKER, listener, { onLost: () => events.push('lost'), onResumed: () => events.push('back') });
    await until(() => requests().length === 1);
    exchange.notify(TICKER, 'full', { mark_price: 1 });
    await until(() => seen.length === 1);

    let failures = 0;
    // Set before the cut, so that the first subscription after the reconnect already fails.
    // Requests 1 and 2 get the answer under test, and the third is accepted.
    exchange.answers['public/subscribe'] = () => (++failures > 2 ? { result: [TICKER] } : answer());
    exchange.cut();
    await until(() => events.includes('back'));
    // How often it counts as lost depends on how busy the machine is
    expect([...new Set(events)]).toEqual(['lost', 'back']);
    exchange.notify(TICKER, 'full', { mark_price: 2 });
    await until(() => seen.length === 2);
  });

  test('because the connection stays down, is lost too', async () => {
    const onLost = jest.fn();
    managers.subscribe(TICKER, () => {}, { onLost });
    await until(() => requests().length === 1);
    // Refusing has to start before the cut, or the connection could come back before the channel
    // counts as lost.
    exchange.isRefusing = true;
    exchange.cut();
    await until(() => onLost.mock.calls.length > 0);
    // A screen that regains focus still holds its old price
    const onLostForLater = jest.fn();
    // Neither new listener has a last notification to get, so each is told of the loss right after
    // subscribing, even for trades.X, which was not subscribed before the break.
    managers.subscribe(TICKER, () => {}, { onLost: onLostForLater });
    managers.subscribe('trades.X', () => {}, { onLost: onLostForLater });
    await until(() => onLostForLater.mock.calls.length === 2);
  });

  test('because the connection fell silent, is lost at once', async () => {
    const onLost = jest.fn();
    for (const { timings } of connections) {
      // The two timings of a minute cannot run out during the test, so the loss has to come from
      // the unanswered heartbeat itself.
      Object.assign(timings, { silenceMs: 5, heartbeatMs: 50, channelTimeoutMs: 60_000, firstPauseMs: 60_000 });
    }
    managers.subscribe(TICKER, () => {}, { onLost });
    await managers.settled(TICKER);
    exchange.isSilent = true;
    await until(() => onLost.mock.calls.length === 1);
  });

  test('delays no other one, and is no longer requested once its screen is gone', async () => {
    exchange.answers['public/subscribe'] = ({ channels }) =>
      (channels as string[]).includes('trades.silent') ? undefined : { result: channels };
    const { seen, listener } = collect();
    const leave = managers.subscribe('trades.silent', listener);
    await until(() => requests().length === 1);
    // Subscribed while the request for trades.silent is still open, so `settled` resolves here
    // only if one channel doesn't hold up another.
    managers.subscribe('trades.X', listener);
    await managers.settled('trades.X');
    exchange.notify('trades.X', 'full', 1);
    await until(() => seen.length === 1);
    leave();
    await until(() => requests().includes('public/unsubscribe trades.silent'));
    const { length } = requests();
    // Twice the channel timeout of 50 ms, and far longer than the pause of 5 ms, so a further
    // request for the channel would show up in the count.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(requests()).toHaveLength(length);
  });

  test('is found among those that are refused with it', async () => {
    const accepted: unknown[] = [];
    exchange.answers['public/subscribe'] = ({ channels }) => {
      // One bad channel makes the whole request fail, so the other three are accepted only once
      // they are requested without it.
      if ((channels as string[]).includes('trades.bad')) return refusal;
      accepted.push(...(channels as string[]));
      return { result: channels };
    };
    for (const name of ['1', '2', 'bad', '3']) managers.subscribe(`trades.${name}`, () => {});
    await until(() => accepted.length === 3);
    expect(accepted.sort()).toEqual(['trades.1', 'trades.2', 'trades.3']);
  });
});

test('after a break, each wanted channel is subscribed and reported once, and old data are dropped', async () => {
  const { seen, listener } = collect();
  const onResumed = jest.fn();
  managers.subscribe(TICKER, listener, { onResumed });
  const leave = managers.subscribe('trades.X', listener);
  managers.subscribe('user.lock', listener);
  // The two public channels share one request, and user.lock has its own.
  await until(() => requests().length === 2);
  exchange.notify(TICKER, 'full', 1);
  await until(() => seen.length > 0);

  exchange.received.length = 0;
  exchange.isRefusing = true;
  exchange.cut();
  // Changes to the subscriptions from here on happen while both connections are down, so they can
  // take effect only with the next connection.
  await until(() => connections.every(({ isOpen }) => !isOpen));
  leave();
  managers.subscribe('volume.X', listener);
  const late = collect();
  managers.subscribe(TICKER, late.listener);
  exchange.isRefusing = false;
  await until(() => requests().length === 2);
  await exchange.catchUp();
  // trades.X was left during the break, so it is neither requested again nor unsubscribed, while
  // volume.X joins the ticker in a single request.
  expect(requests().sort()).toEqual(['private/subscribe user.lock', `public/subscribe ${TICKER},volume.X`]);
  // The ticker value from before the break would have been delivered to this listener if it had
  // been kept.
  expect(late.seen).toEqual([]);
  await until(() => onResumed.mock.calls.length > 0);

  exchange.cut();
  await until(() => onResumed.mock.calls.length > 1);
  await exchange.catchUp();
  // Two breaks give exactly two calls: the first subscription doesn't count as a resumption.
  expect(onResumed).toHaveBeenCalledTimes(2);
});
