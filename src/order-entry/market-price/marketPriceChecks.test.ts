/*
 * Checks the price rules for market orders, first as plain functions with tables of numbers, then
 * through the hook that feeds them from a live order book. The functions need no app, but the
 * price band reads tick sizes from the shared instruments map, which the first table fills for
 * each row. The last test sends a book through a fake channel and then loses it.
 */
import { renderHook } from '@testing-library/react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { createTestApp } from '../../testing/createTestApp';
import { getAverageMarketOrderPrice, getComboPosition, isValidMarketLimitOrder } from './marketPriceChecks';
import { useIsValidMarketOrder } from './useIsValidMarketOrder';

const NAME = 'BTC_USDC-PERPETUAL';
const record = { instrument_name: NAME, tick_size: 0.5 } as InstrumentRecord;

// The band is the larger of 2 % and three ticks. At 100 with a tick of 0.5 that is 2 against 1.5,
// so 102 passes and 102.5 fails. At 10 it is 0.2 against 1.5, so 11.5 passes. A step with a tick
// of 1 widens it to 3, so 103 passes.
test.each([
  ['buy', 100, 102, [], true],
  ['buy', 100, 102.5, [], false],
  ['sell', 100, 98, [], true],
  ['sell', 100, 97.5, [], false],
  ['buy', 10, 11.5, [], true],
  ['buy', 100, 103, [{ above_price: 0, tick_size: 1 }], true],
  ['buy', 100, undefined, [], false],
] as const)(
  'a %s at a mark price of %p may execute at %p, steps %j: %p',
  (direction, markPrice, price, steps, isValid) => {
    InstrumentsMap.setInstruments({ [NAME]: { ...record, tick_size_steps: [...steps] } });
    // Both sides get the same price, so the direction only decides on which side of the mark price
    // the limit lies.
    const order = { markPrice, direction, instrumentName: NAME, bestBidPrice: price, bestAskPrice: price };
    expect(isValidMarketLimitOrder({ ...order, orderType: 'market_limit' })).toBe(isValid);
    expect(isValidMarketLimitOrder({ ...order, orderType: 'limit' })).toBe(false);
  },
);

// The first row takes 1 at 100 and 1 at 101, so 201 / 2 = 100.5. The inverse row divides the
// amount by the filled coins: 100 / 100 + 50 / 200 = 1.25, and 150 / 1.25 = 120. The last three
// give null: too little in the book, no levels, no amount.
test.each<[[number, number][], number, boolean, number | null]>([
  [
    [
      [100, 1],
      [101, 2],
    ],
    2,
    false,
    100.5,
  ],
  [
    [
      [100, 100],
      [200, 100],
    ],
    150,
    true,
    120,
  ],
  [
    [
      [100, 0.1],
      [101, 0.2],
    ],
    0.3,
    false,
    100.66666666666667,
  ],
  [[[100, 1]], 2, false, null],
  [[], 1, false, null],
  [[[100, 1]], 0, false, null],
])('levels %j fill %p, inverse %p, at %p', (levels, amount, isReversed, price) => {
  expect(getAverageMarketOrderPrice(levels, amount, isReversed)).toBe(price);
});

// One combo is 2 of a and -1 of b. Sizes of 4 and -3 cover 2 and 3 combos, so the smaller count
// holds; 4 and 3 give 2 and -3, whose signs differ.
test.each([
  [4, -3, 2],
  [-4, 2, -2],
  [4, 3, undefined],
  [4, undefined, undefined],
])('legs of %p and %p make up %p combos', (long, short, combos) => {
  const legs = [
    { instrument_name: 'a', amount: 2 },
    { instrument_name: 'b', amount: -1 },
  ];
  const positions = { a: { size: long }, ...(short === undefined ? {} : { b: { size: short } }) };
  expect(getComboPosition(legs, positions)).toBe(combos);
});

test('a market order is checked against the order book, but never against a lost one', () => {
  const app = createTestApp();
  const order = { instrumentName: NAME, amount: 2, markPrice: 100, shouldSubscribe: true };
  const { result } = renderHook(() => useIsValidMarketOrder(order), app);
  // Must equal the channel name that the hook builds, or the book never reaches it.
  const channel = `book.${NAME}.100ms`;
  // The ask level holds exactly the amount of 2. With a band of 2, buying at 101 passes, while
  // selling at 90 lies below 98.
  app.notify(channel, { asks: new Map([[101, 2]]), bids: new Map([[90, 5]]) });
  expect(result.current).toEqual({
    isValidBuyMarketOrder: true,
    isValidSellMarketOrder: false,
    buyExecutionPrice: 101,
    sellExecutionPrice: 90,
  });
  app.lose(channel);
  expect(result.current).toMatchObject({ isValidBuyMarketOrder: false, buyExecutionPrice: null });
});
