/** @jest-environment node */
import { createTestClient } from '../../src/api-client/client/testing/createTestClient.ts';
import type { ZolvantClient } from '../../src/api-client/client/ZolvantClient.ts';
import type { AccountSummaryRecord } from '../../src/api-client/types/account.ts';
import type {
  OrderRecord,
  OrderSpecification,
  UserChangesRecord,
  UserTradeRecord,
} from '../../src/api-client/types/orders.ts';
import { startTestExchange } from '../../src/testing/startTestExchange.ts';
import { until } from '../../src/testing/until.ts';
import type { RunningExchange } from '../server.ts';

const PERPETUAL = 'BTC-PERPETUAL';
const ACCOUNT = 'srp_user';
/**
 * The price is below the 100000 that each test starts with, so this order rests until a test moves
 * the price or fills it.
 */
const limit = { instrument_name: PERPETUAL, direction: 'buy', type: 'limit', amount: 1000, price: 99000 } as const;
const market = { instrument_name: PERPETUAL, direction: 'buy', type: 'market', amount: 1000 } as const;

let exchange: RunningExchange;
let client: ZolvantClient;
let changes: UserChangesRecord[];

const place = async (order: OrderSpecification) => {
  const { order: placed } = (await client.makeOrder(order)) as { order: OrderRecord };
  return placed;
};
const summary = (currency = 'BTC') => client.getAccountSummaryByCurrency({ currency, extended: true });
const position = async () => (await client.getPositionsByCurrency({ currency: 'any' }))[0];
/**
 * Covers only the latest notification, so read it before the next trade.
 */
const lastFees = () => changes.at(-1)?.trades.reduce((sum, { fee }) => sum + fee, 0) ?? 0;
/**
 * States in order of arrival. A state appears again if another notification repeats it.
 */
const statesOf = (orderId: string) =>
  changes
    .flatMap(({ orders }) => orders.filter((order) => order.order_id === orderId))
    .map((order) => order.order_state);

beforeEach(async () => {
  exchange = await startTestExchange();
  exchange.control.freeze();
  exchange.control.setPrice({ name: 'btc_usd', price: 100000 });
  client = createTestClient(exchange);
  await client.connect();
  const hello = await client.loginHello({ email: 'srp@zolvant.example', lang: 'en' });
  await client.loginAuthenticate({ ...hello, password: 'Srp-demo-1', scope: 'expires:8035200' });
  // The variable is shared by all tests, so each starts with an empty list.
  changes = [];
  client.subscribe<UserChangesRecord>('user.changes.any.any.100ms', ({ data }) => changes.push(data));
  // Waits until the exchange has received the subscription. Otherwise a test could place its first
  // order too early and miss the notification.
  await until(() => exchange.control.requests({ method: 'private/subscribe' }).length === 1);
});

test('an order rests, is edited, fills in parts and results in a position', async () => {
  const { order_id, order_state } = await place(limit);
  expect(order_state).toBe('open');
  await client.editOrder({ order_id, amount: 2000, price: 98000 });
  expect(await client.getOpenOrders()).toMatchObject([{ order_id, amount: 2000, price: 98000, filled_amount: 0 }]);

  exchange.control.fillOrder({ order_id, amount: 500 });
  expect(await client.getOpenOrders()).toMatchObject([{ filled_amount: 500 }]);
  // The price falls below the edited limit of 98000, which fills the remaining 1500 of 2000.
  exchange.control.setPrice({ name: 'btc_usd', price: 97000 });
  await until(() => statesOf(order_id).at(-1) === 'filled');
  expect(await client.getOpenOrders()).toEqual([]);
  // The average stays at 98000 although the price went to 97000, because a resting order fills at
  // its own limit price.
  expect(await position()).toMatchObject({ direction: 'buy', size: 2000, average_price: 98000 });
  expect(changes.flatMap(({ trades }) => trades).map(({ amount, state }) => [amount, state])).toEqual([
    [500, 'open'],
    [1500, 'filled'],
  ]);
  const { orders } = await client.getOrderHistoryByCurrency({ currency: 'BTC', with_continuation: true });
  expect(orders).toMatchObject([{ order_id, average_price: 98000 }]);
});

test('closing a position adds its profit minus fees to the balance', async () => {
  const before = (await summary()).balance;
  const { average_price: bought = 0 } = await place(market);
  exchange.control.setPrice({ name: 'btc_usd', price: 110000 });
  const open = await summary();
  // The perpetual is sized in dollars and settled in BTC, so profit is a difference of inverse
  // prices. 1000 dollars are 0.01 BTC at 100000 and about 0.00909 at 110000, which leaves a gain
  // of about 0.00091 BTC.
  expect(open.session_upl).toBeCloseTo(1000 / bought - 1000 / ((await position())?.mark_price ?? 0), 7);
  await client.closePosition({ instrument_name: PERPETUAL });
  expect(await client.getPositionsByCurrency({ currency: 'any' })).toEqual([]);
  // The notification reports the closed position with size 0, whereas the query above leaves it
  // out.
  expect(changes.at(-1)?.positions).toMatchObject([{ instrument_name: PERPETUAL, size: 0 }]);
  const [sale] = changes.at(-1)?.trades ?? [];
  // Adds up the fees of both the purchase and the sale, since `before` was read ahead of the two.
  const fees = changes.flatMap(({ trades }) => trades).reduce((sum, { fee }) => sum + fee, 0);
  const profit = 1000 / bought - 1000 / (sale?.price ?? 0);
  expect((await summary()).balance).toBeCloseTo(before + profit - fees, 7);
});

test('buying an option costs its price, and spot trades exchange one currency for the other', async () => {
  const option = (await client.getInstruments({ currency: 'BTC', kind: 'option' })).find(
    ({ settlement_period, option_type, quote_currency }) =>
      settlement_period === 'month' && option_type === 'call' && quote_currency === 'BTC',
  );
  const before = await summary();
  const bought = await place({ ...market, instrument_name: option?.instrument_name ?? '', amount: 1 });
  const after = await summary();
  // The amount is 1, so the average price is the whole cost. `lastFees` must run before the spot
  // order below, whose notification would replace the one it reads.
  expect(after.balance).toBeCloseTo(before.balance - (bought.average_price ?? 0) - lastFees(), 7);
  // The balance has already paid for the option, so equity exceeds it by what the option is worth
  // at the mark price.
  expect(after.equity - after.balance).toBeCloseTo((await position())?.mark_price ?? 0, 7);

  const dollars = (await summary('USDC')).balance;
  const spot = await place({ ...market, instrument_name: 'BTC_USDC', amount: 0.01 });
  // No fee is subtracted, as spot trades are free. The full 0.01 BTC arrives.
  expect((await summary()).balance).toBeCloseTo(after.balance + 0.01, 8);
  expect((await summary('USDC')).balance).toBeCloseTo(dollars - 0.01 * (spot.average_price ?? 0), 6);
});

// Options in BTC are priced in coins, so an average of 0.05 is 5000 dollars. Those in USDC are
// already priced in dollars, hence the factor 1.
test.each([
  ['BTC', 100000],
  ['USDC', 1],
])('the average price of an option in %s is also known in dollars', async (currency, usdPrice) => {
  const [option] = await client.getInstruments({ currency, kind: 'option' });
  await place({ ...market, instrument_name: option?.instrument_name ?? '', amount: 1 });
  const { average_price = 0, average_price_usd } = (await position()) ?? {};
  expect(average_price_usd).toBeCloseTo(average_price * usdPrice, 2);
});

test('a reduce-only combo order is limited by the positions in its legs', async () => {
  const [combo] = await client.getInstruments({ currency: 'BTC', kind: 'future_combo' });
  const order = { ...market, instrument_name: combo?.instrument_name ?? '' };
  await place(order);
  // The first order bought 1000, so only 1000 of the 3000 can reduce anything. The order is
  // accepted and filled in part instead of being refused.
  expect(await place({ ...order, direction: 'sell', amount: 3000, reduce_only: true })).toMatchObject({
    filled_amount: 1000,
  });
  // Selling the combo closed the positions in its legs, so none is left in any currency.
  expect(await position()).toBeUndefined();
});

// Each row overrides fields of `limit` and names the part of the error that matters. The last one
// relies on the account starting without a position in the perpetual.
test.each<[string, Partial<OrderSpecification>, object]>([
  ['more than the account can pay', { amount: 1e9, price: 100000 }, { code: 10009 }],
  ['a price far above the market', { price: 200000 }, { code: 10007, data: { limit: expect.any(Number) } }],
  ['a price between two ticks', { price: 99000.01 }, { code: -32602, data: { reason: 'must conform to tick size' } }],
  ['an amount that is no multiple of the minimum', { amount: 15 }, { code: -32602 }],
  ['an unknown instrument', { instrument_name: 'BTC-NEVER' }, { code: 13020 }],
  ['a post-only market order', { type: 'market', post_only: true }, { code: -32602 }],
  [
    'the mark price of a spot pair',
    { instrument_name: 'BTC_USDC', amount: 0.01, type: 'stop_market', trigger: 'mark_price', trigger_price: 90000 },
    { code: -32602, data: { param: 'trigger' } },
  ],
  ['a reduce-only order without a position', { reduce_only: true }, { code: 11030 }],
])('refuses %s', async (_name, change, error) => {
  await expect(client.makeOrder({ ...limit, ...change })).rejects.toMatchObject(error);
  // A refused order must not leave a record behind.
  expect(await client.getOpenOrders()).toEqual([]);
});

// The fill-or-kill order is priced to trade but too large to fill completely, so it must not fill
// at all. Post-only at 101000 rests with nothing filled, while the same price without it fills at
// once.
test.each<[string, Partial<OrderSpecification>, string, number]>([
  ['immediate or cancel', { time_in_force: 'immediate_or_cancel' }, 'cancelled', 0],
  ['fill or kill', { time_in_force: 'fill_or_kill', price: 100050, amount: 4_000_000 }, 'cancelled', 0],
  ['post only across the market', { post_only: true, price: 101000 }, 'open', 0],
  ['across the market', { price: 101000 }, 'filled', 1000],
])('a limit order %s', async (_name, change, order_state, filled_amount) => {
  expect(await place({ ...limit, ...change })).toMatchObject({ order_state, filled_amount });
});

// All prices but the last must leave the order waiting. For the trailing stop, 110000 lifts the
// trigger to 107000, 108000 stays above it, and 106500 fires it.
test.each<[string, Partial<OrderSpecification>, number[]]>([
  ['stop', { type: 'stop_market', trigger_price: 95000 }, [96000, 94000]],
  ['take', { type: 'take_market', trigger_price: 105000 }, [104000, 106000]],
  ['trailing stop', { type: 'trailing_stop', trigger_offset: 3000 }, [110000, 108000, 106500]],
])('a %s order waits for its price and then sells', async (_name, order, prices) => {
  // The sell orders are reduce-only, so they need a position to close.
  await place(market);
  const { order_id } = await place({
    ...market,
    direction: 'sell',
    trigger: 'index_price',
    reduce_only: true,
    ...order,
  });
  for (const price of prices) {
    // Runs before each price change, so it proves that the previous price didn't fire the order.
    // The last price is checked after the loop.
    expect(await client.getOpenOrders()).toMatchObject([{ order_id, order_state: 'untriggered' }]);
    exchange.control.setPrice({ name: 'btc_usd', price });
  }
  expect(await client.getOpenOrders()).toEqual([]);
  expect(await position()).toBeUndefined();
  // The trigger order itself ends as `triggered` and never fills. The sale is a separate order
  // that refers to it by `trigger_order_id`.
  expect(statesOf(order_id)).toEqual(['untriggered', 'triggered']);
  expect(changes.flatMap(({ orders }) => orders)).toContainEqual(
    expect.objectContaining({ trigger_order_id: order_id, order_state: 'filled' }),
  );
});

test('the first fill activates take profit and stop loss, and one cancels the other', async () => {
  // The ids come in the order of `otoco_config`, so the first belongs to the limit order and the
  // second to the stop.
  const { order_id, oto_order_ids: [takeProfit = '', stopLoss = ''] = [] } = await place({
    ...limit,
    linked_order_type: 'one_triggers_one_cancels_other',
    trigger_fill_condition: 'incremental',
    otoco_config: [
      { type: 'limit', direction: 'sell', price: 101000, reduce_only: true },
      { type: 'stop_market', direction: 'sell', trigger: 'mark_price', trigger_price: 90000, reduce_only: true },
    ],
  });
  const find = async (id: string) => (await client.getOpenOrders()).find((order) => order.order_id === id);
  // Before the first fill, the linked order is listed but has no primary order yet.
  expect(await find(takeProfit)).not.toHaveProperty('primary_order_id');
  exchange.control.fillOrder({ order_id, amount: 400 });
  // With the `incremental` condition, the linked orders grow with the filled part: 400 after the
  // first fill, 1000 once the primary order is complete.
  expect(await find(takeProfit)).toMatchObject({ primary_order_id: order_id, amount: 400, order_state: 'open' });
  exchange.control.fillOrder({ order_id });
  expect(await find(stopLoss)).toMatchObject({ primary_order_id: order_id, amount: 1000 });
  // Crosses the take profit at 101000. Its fill closes the position and cancels the stop, which is
  // far from its trigger of 90000.
  exchange.control.setPrice({ name: 'btc_usd', price: 102000 });
  await until(() => statesOf(stopLoss).at(-1) === 'cancelled');
  expect(statesOf(takeProfit).at(-1)).toBe('filled');
  expect(await client.getOpenOrders()).toEqual([]);
  expect(await position()).toBeUndefined();
});

test('a position closes at the market beside its take profit, but not beside another closing order', async () => {
  const close = () => client.closePosition({ instrument_name: PERPETUAL });
  const takeProfit = { type: 'limit', direction: 'sell', price: 101000, reduce_only: true } as const;
  await place({ ...market, linked_order_type: 'one_triggers_other', otoco_config: [takeProfit] });
  expect(await client.getOpenOrders()).toMatchObject([{ order_state: 'open', price: 101000 }]);
  // Spreading `takeProfit` over `limit` gives a reduce-only sell of 1000, as large as the
  // position. Unlike the linked order, it was placed on its own, and that makes closing fail until
  // it is cancelled.
  const { order_id } = await place({ ...limit, ...takeProfit, price: 102000 });
  await expect(close()).rejects.toMatchObject({ code: 11030 });
  await client.cancelOrder({ order_id });
  await close();
  expect(await position()).toBeUndefined();
});

test('a burst sends one notification for each order, and nothing is lost', async () => {
  const ids = exchange.control.burst({ account: ACCOUNT, count: 200 });
  // Notifications that combine several orders would keep the count below 200.
  await until(() => changes.length === 200);
  // Compares the sequence as well, so the orders must be reported in the order of their ids.
  expect(changes.flatMap(({ orders }) => orders.map((order) => order.order_id))).toEqual(ids);
  expect(await client.getOpenOrders()).toHaveLength(200);
  exchange.control.cancelOrder({ order_id: ids[0] ?? '' });
  await until(() => statesOf(ids[0] ?? '').at(-1) === 'cancelled');
});

test('queries for historical orders and trades continue a page of recent ones', async () => {
  exchange.control.freeze({ isFrozen: false });
  exchange.control.addHistory({ account: ACCOUNT, recent: 7, historical: 30 });
  const orders: OrderRecord[] = [];
  const trades: UserTradeRecord[] = [];
  let continuation: string | undefined | null;
  // The 7 recent orders don't fill the first page of 20, so the second asks for the missing 13
  // from history. The third gets the 17 that remain, for a total of 37.
  for (const [count, historical] of [
    [20, false],
    [13, true],
    [20, true],
  ] as const) {
    const page = await client.getOrderHistoryByCurrency({
      currency: 'BTC',
      with_continuation: true,
      count,
      historical,
      continuation: continuation ?? undefined,
    });
    orders.push(...page.orders);
    // The position reached among recent orders is handed to the historical query, so the second
    // page goes on where the first ended.
    continuation = page.continuation;
    const end_id = trades.at(-1)?.trade_id;
    trades.push(...(await client.getUserTradesByCurrency({ currency: 'BTC', count, historical, end_id })).trades);
  }
  // `toSorted` makes a copy. Sorting in place would change `orders` too, and the comparison below
  // would pass for any sequence.
  const newestFirst = orders.toSorted((a, b) => b.last_update_timestamp - a.last_update_timestamp);
  expect([orders.length, new Set(orders.map(({ order_id }) => order_id)).size]).toEqual([37, 37]);
  expect(orders).toEqual(newestFirst);
  // An order can have several trades, so the ids are reduced to distinct ones before comparing.
  expect([...new Set(trades.map(({ order_id }) => order_id))]).toEqual(orders.map(({ order_id }) => order_id));
});

test('trade ids are unique, also in options, which trade rarely', async () => {
  const [option] = await client.getInstruments({ currency: 'BTC', kind: 'option' });
  exchange.control.freeze({ isFrozen: false });
  // Adds two separate batches of 4 trades to the same option. If the second reused ids of the
  // first, fewer than 8 distinct ones would be found.
  for (let time = 0; time < 2; time++) {
    exchange.control.addHistory({ account: ACCOUNT, historical: 4, instrument_name: option?.instrument_name });
  }
  const { trades } = await client.getUserTradesByCurrency({ currency: 'BTC', count: 20, historical: true });
  expect(new Set(trades.map(({ trade_id }) => trade_id)).size).toBe(8);
});

test('spot orders and trades are listed under both currencies of the pair', async () => {
  // Provides the USDC that the purchase is paid with.
  exchange.control.setBalance({ account: ACCOUNT, currency: 'USDC', amount: 10_000 });
  await place({ ...market, instrument_name: 'SOL_USDC', amount: 1 });
  // The single order must be found from both sides of the pair, and only once in each.
  for (const currency of ['SOL', 'USDC']) {
    expect((await client.getUserTradesByCurrency({ currency })).trades).toHaveLength(1);
    const { orders } = await client.getOrderHistoryByCurrency({ currency, with_continuation: true });
    expect(orders).toHaveLength(1);
  }
});

test('a new subscriber gets the portfolio of every currency', async () => {
  const heard = new Map<string, AccountSummaryRecord>();
  client.subscribe<AccountSummaryRecord>('user.portfolio.any', ({ data }) => heard.set(data.currency, data));
  // Nothing has changed in the account yet, so these records come from subscribing alone. The map
  // keeps the latest one for each currency.
  await until(() => heard.size > 10);
  exchange.control.setBalance({ account: ACCOUNT, currency: 'ETH', amount: 7 });
  // A later balance change must reach the same subscription.
  await until(() => heard.get('ETH')?.balance === 7);
  expect(heard.get('BTC')?.total_equity_usd).toBeGreaterThan(500000);
});

test('positions in an expired instrument are settled', async () => {
  // Picks the dated future that expires first. Perpetuals are left out.
  const [future] = (await client.getInstruments({ currency: 'BTC', kind: 'future' }))
    .filter(({ future_type, settlement_period }) => future_type === 'reversed' && settlement_period !== 'perpetual')
    .sort((a, b) => a.expiration_timestamp - b.expiration_timestamp);
  await place({ ...market, instrument_name: future?.instrument_name ?? '' });
  exchange.control.freeze({ isFrozen: false });
  // Moves the clock to one second past the expiry.
  exchange.control.moveClock({ ms: (future?.expiration_timestamp ?? 0) - Date.now() + 1000 });
  // Settlement is reported like a closed position, with size 0.
  await until(() => changes.at(-1)?.positions[0]?.size === 0);
});
