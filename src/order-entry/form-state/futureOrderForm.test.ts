/*
 * Follows the order form from its empty state to the order made from it, without a store or any
 * rendering. The fill helper asks getFillActions what to fill and folds those actions through the
 * reducer; the result is compared directly or passed to getFutureOrderSpec. The other tests check
 * which fields survive a change of type, which flags and prices reach the order, and when
 * hasUnfinishedFigure finds it incomplete.
 */
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import type { OrderType } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { type FutureOrderFormState, futureOrderForm } from './futureOrderForm';
import { getFillActions } from './getFillActions';
import { getFutureOrderSpec } from './getFutureOrderSpec';
import { hasUnfinishedFigure } from './hasUnfinishedFigure';

const { actions, reducer, getInitialState } = futureOrderForm;

const PERPETUAL = 'BTC-PERPETUAL';
/**
 * The price of a spread can lie below 0, which several rows depend on.
 */
const SPREAD = 'BTC-FS-27JUN25_PERP';
const PAIR = 'BTC_USDC';

/** A form with these fields, after its empty ones have been filled from the ticker. */
function fill(
  instrument_name: string,
  fields: Partial<FutureOrderFormState> = {},
  { mark_price = 101.37, tick_size = 0.5, initial = {} } = {},
) {
  // The index differs from the mark price, so a result tells which one was used: 99, or 101.37
  // rounded to 101.5.
  const tickerData = { instrument_name, mark_price, index_price: 99 } as TickerRecord;
  const record = { instrument_name, tick_size, min_trade_amount: 10, expiration_timestamp: 0 } as InstrumentRecord;
  // The fields come last, so a row can replace the ticker as well.
  const form = { ...getInitialState(), tickerData, ...fields };
  // The actions are all worked out from the form as it was at the start, then applied in order.
  return getFillActions(form, instrument_name, ZolvantTypes.extendInstrumentData(record), initial).reduce(
    reducer,
    form,
  );
}

test('a form is filled once its instrument is known, since a price has to fit the tick', () => {
  const form = { ...getInitialState(), tickerData: { instrument_name: PERPETUAL, mark_price: 101.37 } as TickerRecord };
  // The ticker matches, but without an instrument there is no tick to round 101.37 to.
  expect(getFillActions(form, PERPETUAL, null)).toEqual([]);
});

// Prices go to the nearest tick, so -3.1 becomes -3. The offsets of the spreads match a tenth of
// the price: 1.234 becomes 1.25 on a tick of 0.05, and -1234 gives 123.5, positive although the
// price isn't.
test.each([
  [
    'a fresh form',
    fill(PERPETUAL),
    { orderPrice: 101.5, orderAmount: 10, displayAmount: 1000, orderTriggerPrice: null },
  ],
  ['a spot pair goes by the index', fill(PAIR), { orderPrice: 99 }],
  ['a stop', fill(PERPETUAL, { orderType: 'stop_market' }), { orderPrice: null, orderTriggerPrice: 101.5 }],
  ['a trailing stop', fill(PERPETUAL, { orderType: 'trailing_stop' }), { orderTriggerOffset: 50 }],
  [
    'a trailing stop of a spread',
    fill(SPREAD, { orderType: 'trailing_stop' }, { mark_price: 12.34, tick_size: 0.05 }),
    { orderTriggerOffset: 1.25 },
  ],
  ['a spread below 0', fill(SPREAD, {}, { mark_price: -3.1 }), { orderPrice: -3 }],
  [
    'a stop of a spread below 0',
    fill(SPREAD, { orderType: 'stop_market' }, { mark_price: -3.1 }),
    { orderTriggerPrice: -3 },
  ],
  [
    'a trailing stop of a spread below 0',
    fill(SPREAD, { orderType: 'trailing_stop' }, { mark_price: -1234 }),
    { orderTriggerOffset: 123.5 },
  ],
  [
    'what the screen was opened with',
    fill(PERPETUAL, {}, { initial: { initialPrice: 90, initialAmount: 40 } }),
    {
      orderPrice: 90,
      orderAmount: 40,
    },
  ],
  ['no mark price yet', fill(PERPETUAL, {}, { mark_price: 0 }), { orderPrice: null }],
  ['an emptied text stays empty', fill(PERPETUAL, { orderPrice: Number.NaN }), { orderPrice: Number.NaN }],
  [
    'the ticker of another instrument',
    fill(PERPETUAL, { tickerData: { instrument_name: PAIR } as TickerRecord }),
    {
      orderPrice: null,
      orderAmount: null,
    },
  ],
])('filled from the ticker: %s', (_, form, expected) => {
  // Compares only the fields that the row names, and takes NaN as equal to NaN.
  expect(form).toMatchObject(expected);
});

test.each<[OrderType, string[]]>([
  ['limit', ['orderPrice', 'iceberg']],
  ['market_limit', ['iceberg']],
  ['stop_limit', ['orderPrice', 'orderTriggerPrice', 'iceberg']],
  ['take_market', ['orderTriggerPrice']],
  ['trailing_take', ['orderTriggerOffset']],
])('a change to %s keeps %j', (type, kept) => {
  // All four values are truthy, because the filter below counts a falsy field as cleared.
  const fields = { orderPrice: 1, orderTriggerPrice: 2, orderTriggerOffset: 3, iceberg: true };
  const form = reducer({ ...getInitialState(), ...fields }, actions.setOrderType(type));
  expect(Object.keys(fields).filter((field) => form[field as keyof typeof fields])).toEqual(kept);
});

test('an order carries only the flags that its form offers', () => {
  // The two reduce-only flags differ, so the order reveals which one it was given: a stop_market
  // takes false from reduceOnlyTrigger.
  const flags = { postOnly: true, iceberg: true, displayAmount: 100, reduceOnly: true, reduceOnlyTrigger: false };
  const specOf = (orderType: OrderType, name = PERPETUAL) => {
    const { post_only, display_amount, reduce_only } = getFutureOrderSpec(
      { ...getInitialState(), ...flags, orderType },
      name,
    );
    return [post_only, display_amount, reduce_only];
  };
  expect(specOf('limit')).toEqual([true, 100, true]);
  expect(specOf('market')).toEqual([undefined, undefined, true]);
  expect(specOf('stop_market')).toEqual([undefined, undefined, false]);
  // A spot pair sends false, although the form has reduceOnly set.
  expect(specOf('limit', PAIR)).toEqual([true, 100, false]);
  // A spread loses only the display amount.
  expect(specOf('limit', SPREAD)).toEqual([true, undefined, true]);
});

test('an order carries only the prices of its type', () => {
  // setOrderType never leaves all three set, so this proves that the order picks its prices by
  // type itself.
  const prices = { orderPrice: 1, orderTriggerPrice: 2, orderTriggerOffset: 3 };
  const specOf = (orderType: OrderType) => {
    const spec = getFutureOrderSpec({ ...getInitialState(), ...prices, orderType }, PERPETUAL);
    return [spec.price, spec.trigger_price, spec.trigger_offset];
  };
  expect(specOf('market')).toEqual([undefined, undefined, undefined]);
  expect(specOf('stop_limit')).toEqual([1, 2, undefined]);
  expect(specOf('trailing_stop')).toEqual([undefined, undefined, 3]);
});

test('an order with an empty or unfinished field is not ready', () => {
  const specOf = (fields: Partial<FutureOrderFormState>) => getFutureOrderSpec(fill(PERPETUAL, fields), PERPETUAL);
  expect(hasUnfinishedFigure(specOf({}))).toBe(false);
  expect(hasUnfinishedFigure(specOf({ orderPrice: Number.NaN }))).toBe(true);
  expect(hasUnfinishedFigure(specOf({ iceberg: true }))).toBe(false);
  // 0 isn't null, so fill leaves it, and an iceberg that displays nothing counts as unfinished.
  expect(hasUnfinishedFigure(specOf({ iceberg: true, displayAmount: 0 }))).toBe(true);
  // Skips fill, so the display amount is still null: price and amount are there, yet the iceberg
  // isn't ready.
  const waiting = { ...getInitialState(), orderPrice: 100, orderAmount: 5000, iceberg: true };
  expect(hasUnfinishedFigure(getFutureOrderSpec(waiting, PERPETUAL))).toBe(true);
});
