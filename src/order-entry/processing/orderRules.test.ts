/*
 * Checks the rules for a single order without an app or an exchange: when a limit price counts as
 * deep in the market, what a take profit or stop loss would earn, and how these are attached to
 * the order that is sent. The instruments are registered once, before all tests, because the
 * functions are called with names and not with instrument records. Each table row is built from
 * `limit`, an order for 1000 on the inverse perpetual unless the row says otherwise.
 */
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec } from '../../api-client/types/orders';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { checkIsOrderDeepIntoTheMarket } from './deepIntoMarket';
import { getEstimatedPnl } from './getEstimatedPnl';
import { linkOrders, type TpslOrderSpec } from './linkOrders';

const INVERSE = 'BTC-PERPETUAL';
const LINEAR = 'BTC_USDC-PERPETUAL';
const PAIR = 'BTC_USDC';
const OPTION = 'BTC-27JUN25-50000-C';
const COMBO = 'BTC-CS-27JUN25-50000_60000';

beforeAll(() =>
  InstrumentsMap.setInstruments(
    Object.fromEntries(
      [INVERSE, PAIR, OPTION, COMBO].map((instrument_name) => [
        instrument_name,
        { instrument_name, tick_size: 0.0005, expiration_timestamp: 0 } as InstrumentRecord,
      ]),
    ),
  ),
);

const limit = (direction: 'buy' | 'sell', price: number, instrument_name = INVERSE): OrderSpec => ({
  instrument_name,
  direction,
  type: 'limit',
  price,
  amount: 1000,
});

// The rows lie just on either side of a limit. With a best bid and ask of 100, a buy at 101.5 is
// deep but one at 101 is not. The option rows are judged by the mark price instead: 0.0116 is deep
// against 0.01, though far below the ask.
test.each([
  [limit('buy', 101.5), false, true],
  [limit('buy', 101), false, false],
  [limit('sell', 97.5, PAIR), false, true],
  [limit('sell', 98.5, PAIR), false, false],
  [limit('buy', 0.0116, OPTION), 0.01, true],
  [limit('buy', 0.0115, OPTION), 0.01, false],
  [limit('sell', 0.0116, OPTION), 0.01, false],
  [limit('buy', 0.052, COMBO), 0.05, true],
  [limit('buy', -0.045, COMBO), -0.05, true],
  [limit('buy', 0.002, COMBO), 0, true],
  [{ ...limit('buy', 200), type: 'stop_limit' as const }, false, false],
])('%j at a mark price of %p lies deep in the market: %p', (orderSpec, mark, isDeep) => {
  const tickerData = { mark_price: mark || 0, best_bid_price: 100, best_ask_price: 100 } as TickerRecord;
  expect(checkIsOrderDeepIntoTheMarket({ tickerData, orderSpec })).toBe(isDeep);
});

// Linear: (110 - 100) * 2 = 20. Inverse: the gain is divided by the entry price, so (45000 -
// 50000) * 1000 / 50000 = -100. The trailing stop sells at 100 - 5 = 95, which gives -5 * 2 = -10.
test.each<[string, OrderSpec, Partial<OrderSpec>, number | undefined]>([
  ['linear take profit', { ...limit('buy', 100, LINEAR), amount: 2 }, { type: 'take_limit', price: 110 }, 20],
  ['inverse stop loss', limit('buy', 50000), { type: 'stop_market', trigger_price: 45000 }, -100],
  ['inverse stop loss of a sell', limit('sell', 50000), { type: 'stop_market', trigger_price: 55000 }, -100],
  ['trailing stop', { ...limit('buy', 100, LINEAR), amount: 2 }, { type: 'trailing_stop', trigger_offset: 5 }, -10],
  ['no trigger price', limit('buy', 100), { type: 'stop_market' }, undefined],
])('the estimated result of a %s', (_, entry, exit, result) => {
  // A trailing stop needs its direction to know on which side of the entry price it lies; without
  // one the result is undefined.
  const direction = entry.direction === 'buy' ? 'sell' : 'buy';
  expect(getEstimatedPnl(entry, { ...exit, direction }, 100)).toBe(result);
});

test('take profit and stop loss are sent with the order, for its amount and in the opposite direction', () => {
  // The amount of 1 must not survive: `linkOrders` overwrites it with the 1000 of the main order.
  const takeProfitOrderSpec: TpslOrderSpec = { type: 'limit', price: 110, amount: 1, reduce_only: true };
  const stopLossOrderSpec: TpslOrderSpec = { type: 'stop_market', trigger_price: 90, amount: 1, reduce_only: true };
  const order = limit('buy', 100);
  expect(linkOrders(order, 'buy')).toEqual(order);
  expect(linkOrders(order, 'buy', { stopLossOrderSpec }).linked_order_type).toBe('one_triggers_other');
  expect(linkOrders(order, 'buy', { takeProfitOrderSpec, stopLossOrderSpec })).toEqual({
    ...order,
    trigger_fill_condition: 'incremental',
    linked_order_type: 'one_triggers_one_cancels_other',
    otoco_config: [
      { ...takeProfitOrderSpec, direction: 'sell', amount: 1000 },
      { ...stopLossOrderSpec, direction: 'sell', amount: 1000 },
    ],
  });
});
