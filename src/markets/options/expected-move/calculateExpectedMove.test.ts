import { calculateExpectedMoveDown, calculateExpectedMoveUp } from './calculateExpectedMove';
import { calculateExpectedMoveRowSpan } from './calculateExpectedMoveRowSpan';
import { findBracketingStrikes } from './findBracketingStrikes';

const DAY = 24 * 60 * 60 * 1000;

afterEach(() => {
  jest.useRealTimers();
});

test.each([
  // A year at the volatility of the lower strike, of the middle, and of a price beyond all strikes
  ['a price on a strike', { days: 365, underlyingPrice: 90 }, 36],
  ['a price between two', { days: 365, underlyingPrice: 95 }, 47.5],
  ['a quarter of the time', { days: 365 / 4, underlyingPrice: 95 }, 23.75],
  ['a price beyond all strikes', { days: 365, underlyingPrice: 200, upperStrike: 90, upperStrikeVolatility: 40 }, 80],
  ['options that have expired', { days: -1, underlyingPrice: 95 }, 0],
])('the expected move of %s', (_, { days, ...options }, move) => {
  jest.useFakeTimers({ now: 0 });
  const data = {
    lowerStrike: 90,
    upperStrike: 100,
    lowerStrikeVolatility: 40,
    upperStrikeVolatility: 60,
    expirationTimestamp: days * DAY,
    ...options,
  };
  expect(calculateExpectedMoveUp(data)).toBeCloseTo(move);
  expect(calculateExpectedMoveDown(data)).toBeCloseTo(move);
});

const strikes = [90, 95, 100, 105, 110];

test.each([
  [101, 6, 0.9, 1.5],
  // beyond the last strikes
  [101, 20, 2, 3],
  [101, 0, 0, 0],
  [101, Number.NaN, 0, 0],
  // less than the way to the middle of the next row
  [101, 1, -0.1, 0.5],
  // from outside of the strikes
  [120, 22, 0, 2.9],
  [120, 5, 0, 0],
  [80, 12, 0.9, 0],
  // on a strike, which lies below the price
  [100, 20, 2, 3],
])('from %d a move of %d spans %d rows up and %d rows down', (underlyingPrice, move, up, down) => {
  const spanOf = (direction: 'up' | 'down') =>
    calculateExpectedMoveRowSpan({ underlyingPrice, strikes, move, direction });
  expect([spanOf('up'), spanOf('down')]).toEqual([up, down]);
});

test.each([
  [0, 90, 90],
  [97, 95, 100],
  [100, 100, 105],
  [110, 110, 110],
  [500, 110, 110],
])('%d lies between %d and %d', (price, lowerStrike, upperStrike) => {
  expect(findBracketingStrikes(strikes, price)).toEqual({ lowerStrike, upperStrike });
  expect(findBracketingStrikes([], price)).toBeUndefined();
});
