/*
 * Gives isButtonDisabled orders against one fixed ticker and compares the reason it returns. The
 * table covers single orders with missing fields or prices on the wrong side of the market, and
 * the tests after it cover reduce-only orders and linked take profits and stop losses. The
 * instruments are registered beforehand, because prices are rounded to the tick before they are
 * judged.
 */
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpec, OrderType } from '../../api-client/types/orders';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import type { LinkedOrders } from '../processing/linkOrders';
import { isButtonDisabled } from './isButtonDisabled';

const PERPETUAL = 'BTC-PERPETUAL';
const OPTION = 'BTC-27JUN25-50000-C';
const SPREAD = 'BTC-FS-27JUN25_PERP';

// All three share a tick size of 0.5, so that a price or an offset of 0.2 rounds to 0 in the cases
// below.
beforeAll(() =>
  InstrumentsMap.setInstruments(
    Object.fromEntries(
      [PERPETUAL, OPTION, SPREAD].map((instrument_name) => [
        instrument_name,
        { instrument_name, tick_size: 0.5, expiration_timestamp: 0 } as InstrumentRecord,
      ]),
    ),
  ),
);

/**
 * The reference prices differ, so a case shows which one its trigger reads: a buying stop at 95
 * lies below the mark price of 100 but above the index price of 90, and is right only by the
 * index.
 */
const ticker = { mark_price: 100, index_price: 90, last_price: 110, best_bid_price: 97, best_ask_price: 103 };

/**
 * A buy of 10 that triggers by the mark price, unless a case says otherwise; the fields come last
 * in order to replace these defaults.
 */
const order = (type: OrderType, fields: Partial<OrderSpec> = {}, direction: 'buy' | 'sell' = 'buy') => ({
  instrument_name: PERPETUAL,
  amount: 10,
  trigger: 'mark_price' as const,
  type,
  direction,
  ...fields,
});
/**
 * The ticker is always passed, since without one the checks of prices and linked orders would let
 * everything through.
 */
const reasonOf = (
  orderSpec: ReturnType<typeof order>,
  others: LinkedOrders & { position?: { direction: 'buy' | 'sell' }; isPositionUnknown?: boolean } = {},
) => isButtonDisabled({ orderSpec, tickerData: ticker as TickerRecord, ...others }).reason;

// A buying stop has to lie above its reference, so 101 passes against a mark price of 100, while
// 100 itself would trigger at once. A selling stop is the mirror image, and so is a buying take. A
// trigger exactly at the last price has a reason of its own.
test.each([
  ['a limit order', order('limit', { price: 100 }), null],
  ['without an amount', order('limit', { price: 100, amount: 0 }), 'not_enough_amount'],
  ['without a price', order('limit'), 'invalid_price'],
  ['at less than a tick', order('limit', { price: 0.2 }), 'invalid_price'],
  ['a trailing stop by less than a tick', order('trailing_stop', { trigger_offset: 0.2 }), 'invalid_trigger_offset'],
  ['a spread at a price of 0', order('limit', { price: 0, instrument_name: SPREAD }), null],
  ['a stop without a trigger price', order('stop_market'), 'invalid_trigger_price'],
  ['a stop that would trigger at once', order('stop_market', { trigger_price: 100 }), 'invalid_trigger_value'],
  ['a stop above the market', order('stop_market', { trigger_price: 101 }), null],
  ['a selling stop above the market', order('stop_market', { trigger_price: 101 }, 'sell'), 'invalid_trigger_value'],
  ['a take below the market', order('take_limit', { price: 95, trigger_price: 95 }), null],
  ['by the index', order('stop_market', { trigger_price: 95, trigger: 'index_price' }), null],
  ['at the last price', order('stop_market', { trigger_price: 110, trigger: 'last_price' }), 'invalid_trigger_price'],
  ['a trailing stop without an offset', order('trailing_stop'), 'invalid_trigger_offset'],
  ['an option at a bad price', order('market_limit', { instrument_name: OPTION }), 'invalid_option_market_limit'],
])('%s', (_, orderSpec, reason) => {
  expect(reasonOf(orderSpec)).toBe(reason);
});

test('a reduce-only order needs a position to reduce, unless it waits for a trigger, and may execute at a bad price', () => {
  const close = order('market', { reduce_only: true }, 'sell');
  // Neither a position nor the hint that positions are still loading is given, so there is nothing
  // to reduce.
  expect(reasonOf(close)).toBe('no_position_for_reduce_only');
  expect(reasonOf(close, { isPositionUnknown: true })).toBeNull();
  // Selling would add to a short position instead of reducing it.
  expect(reasonOf(close, { position: { direction: 'sell' } })).toBe('no_position_for_reduce_only');
  expect(reasonOf(close, { position: { direction: 'buy' } })).toBeNull();
  // For a reduce-only order the price check of options is waived, so the quotes don't matter here.
  const closeOption = order('market_limit', { reduce_only: true, instrument_name: OPTION }, 'sell');
  expect(reasonOf(closeOption, { position: { direction: 'buy' } })).toBeNull();
  // No position is given here either, but one may exist by the time the stop triggers.
  expect(reasonOf(order('stop_market', { reduce_only: true, trigger_price: 101 }))).toBeNull();
});

// The buys have prices of 99 to 101, or none with a mark price of 100, so 110 is a gain and 90 is
// a loss for each of them.
test.each([
  ['limit', { price: 100 }],
  ['market', {}],
  ['stop_market', { trigger_price: 101 }],
  ['take_market', { trigger_price: 99 }],
] as const)('the take profit of a %s order must gain, and its stop loss must lose', (type, fields) => {
  const at = (price: number) => ({ type: 'limit' as const, price });
  const stop = (trigger_price: number) => ({ type: 'stop_market' as const, trigger_price });
  // An offset of 0.5 is exactly one tick and survives the rounding, unlike the 0.2 tried below.
  const trailing = { type: 'trailing_stop' as const, trigger_offset: 0.5 };
  const judge = (
    takeProfitOrderSpec?: LinkedOrders['takeProfitOrderSpec'],
    stopLossOrderSpec?: LinkedOrders['stopLossOrderSpec'],
  ) => reasonOf(order(type, fields), { takeProfitOrderSpec, stopLossOrderSpec });
  expect(judge(at(110))).toBeNull();
  expect(judge(at(90))).toBe('invalid_take_profit');
  expect(judge(undefined, stop(90))).toBeNull();
  expect(judge(undefined, stop(110))).toBe('invalid_stop_loss');
  expect(judge(undefined, trailing)).toBeNull();
  expect(judge(undefined, { ...trailing, trigger_offset: 0.2 })).toBe('invalid_stop_loss');
  // The limit price of 90 alone would be a proper loss, but the trigger price rounds to 0, and
  // such an order counts as having no result.
  expect(judge(undefined, { type: 'stop_limit', price: 90, trigger_price: 0.2 })).toBe('invalid_stop_loss');
  // The take profit is right and only the stop loss is wrong, yet the reason names both as soon as
  // both are set.
  expect(judge(at(110), stop(110))).toBe('invalid_take_profit_and_stop_loss');
  expect(judge(at(110), stop(90))).toBeNull();
});
