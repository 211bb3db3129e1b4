/*
 * Checks option pricing from the inside out: the normal distribution, the Black-Scholes formula on
 * top of it, then the functions that vary its inputs over one or two ranges. The later tests take
 * `black76` as their reference, so they prove which inputs are replaced, not that the prices are
 * right.
 */
import { OptionType } from '../enums';
import { blackScholes } from './blackScholes';
import { CND, NormalDist } from './normalDistribution';
import { black76, calculateOptionPrices, calculateOptionPrices3dSurface, RangeType } from './optionPrices';

const { CALL, PUT } = OptionType;
const { StrikeRange, UnderlyingRange, VolatilityRange } = RangeType;

test('the normal distribution is exact', () => {
  expect(NormalDist.erf(1)).toBeCloseTo(0.8427007929497149, 15);
  expect(CND(0)).toBeCloseTo(0.5, 15);
  expect(CND(-1.959963984540054)).toBeCloseTo(0.025, 15);
});

// The first two are a textbook example
test.each([
  [CALL, 100, 1, 0.05, 0.2, 10.450584],
  [PUT, 100, 1, 0.05, 0.2, 5.573526],
  [CALL, 120, 0, 0, 0.2, 20],
  [PUT, 120, 0, 0, 0.2, 0],
  [CALL, 100, 1, 0, 0, 0],
  [PUT, 90, 1, 0, 0, 10],
])('a %s on 100 at a price of %d, with %d years, rate %d and volatility %d costs %d', (...row) => {
  const [type, price, years, rate, volatility, expected] = row;
  // The first two rows also satisfy put-call parity: 10.450584 - 5.573526 = 100 - 100 *
  // exp(-0.05). With no time or no volatility, only the intrinsic value remains.
  expect(blackScholes(type, price, 100, years, rate, volatility)).toBeCloseTo(expected, 6);
});

test('each range changes one input and includes its end', () => {
  const prices = calculateOptionPrices(100, 100, 0.5, 1, CALL, {
    [StrikeRange]: [90, 110],
    [VolatilityRange]: { start: 0.1, end: 0.3, step: 0.1 },
    [UnderlyingRange]: { start: 1, end: 2, step: 0.5 },
  });
  // The keys follow the order in `RangeType`, not that of the argument, and ranges that weren't
  // given have no key.
  expect(Object.keys(prices)).toEqual([UnderlyingRange, VolatilityRange, StrikeRange]);
  expect(prices[UnderlyingRange]?.domain).toEqual([1, 1.5, 2]);
  // Only the length is compared, since 0.1 + 0.2 is slightly more than 0.3 in floating point. The
  // end must be included all the same.
  expect(prices[VolatilityRange]?.domain).toHaveLength(3);
  expect(prices[StrikeRange]?.values).toEqual([black76(100, 90, 0.5, 1, CALL), black76(100, 110, 0.5, 1, CALL)]);
  expect(calculateOptionPrices(100, 100, 0.5, 1, CALL, {})).toEqual({});
});

test('a surface has a row for each value of its first axis, which has priority if both are for the same input', () => {
  const first = { range: [80, 100], rangeType: StrikeRange };
  const surface = calculateOptionPrices3dSurface(100, 1, 0.5, 1, PUT, first, {
    range: [0.2, 0.4, 0.6],
    rangeType: VolatilityRange,
  });
  expect(surface.z.map((row) => row.length)).toEqual([3, 3]);
  // The strike of 1 passed above is only a placeholder that the first axis replaces.
  expect(surface.z[1]?.[2]).toBe(black76(100, 100, 0.6, 1, PUT));
  const price = black76(100, 80, 0.5, 1, PUT);
  const second = { range: [1, 2], rangeType: StrikeRange };
  // The second axis still sets the length of the row, but its strikes 1 and 2 are overwritten by
  // 80.
  expect(calculateOptionPrices3dSurface(100, 1, 0.5, 1, PUT, first, second).z[0]).toEqual([price, price]);
});

test.each([
  [[]],
  [{ start: 1, end: 2, step: 0 }],
  [{ start: 1, end: 1, step: 1 }],
  [{ start: 1, end: 2, step: -1 }],
  [{ start: 2, end: 1, step: 1 }],
])('the range %j is not valid for a surface', (range) => {
  const axes = [
    { range, rangeType: StrikeRange },
    { range: [1], rangeType: UnderlyingRange },
  ] as const;
  expect(() => calculateOptionPrices3dSurface(1, 1, 1, 1, CALL, axes[0], axes[1])).toThrow('Range is not valid');
  // Swapping the axes shows that both positions are validated.
  expect(() => calculateOptionPrices3dSurface(1, 1, 1, 1, CALL, axes[1], axes[0])).toThrow('Range is not valid');
});
