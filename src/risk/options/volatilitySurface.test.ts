/*
 * Builds a surface from a few tickers and checks its rows, the interpolation in them and the range
 * of a part.
 */
import { getSurfaceRange, getVolatilitySurface } from './volatilitySurface';

const ticker = (instrument_name: string, delta: number, mark_iv: number) => ({
  instrument_name,
  mark_iv,
  greeks: { delta },
});

test('a surface has a row for each expiry, interpolated between known deltas', () => {
  const { x, y, z } = getVolatilitySurface([
    ticker('BTC-27DEC24-200-C', 0.1, 60),
    ticker('BTC-27DEC24-100-C', 0.2, 50),
    ticker('BTC-7JUN24-90-C', 1, 70),
    ticker('BTC-27DEC24-90-C', 0.1, 99),
    ticker('BTC-27DEC24-300-C', 0.3, 0),
    ticker('BTC-27DEC24-10-P', 0, 400),
    ticker('BTC-28MAR25-10-P', -0.1, 400),
    // In doubles 0.29 * 100 is less than 29
    ticker('BTC-26DEC25-100-C', 0.29, 10),
    ticker('BTC-26DEC25-120-C', 0.28, 20),
  ]);
  expect([x.length, x[99]]).toEqual([100, 99]);
  expect(y).toEqual([
    Date.UTC(2024, 5, 7, 8),
    Date.UTC(2024, 11, 27, 8),
    Date.UTC(2025, 2, 28, 8),
    Date.UTC(2025, 11, 26, 8),
  ]);
  // A delta of 1 would be bucket 100 and is put into 99; a single known value fills the row.
  expect(new Set(z[0])).toEqual(new Set([70]));
  // Bucket 10 has 60, not 99, because strike 200 is written after strike 90. The volatility of 0
  // at delta 0.3 is skipped, so 50 continues to the end.
  expect([0, 10, 11, 19, 20, 99].map((bucket) => z[1]?.[bucket])).toEqual([60, 60, 59, 51, 50, 50]);
  expect(new Set(z[2])).toEqual(new Set([Number.NaN]));
  expect(z[3]?.slice(28, 30)).toEqual([20, 10]);

  expect(getSurfaceRange(z, 12, 15, 1, 2)).toEqual({ min: 55, max: 58 });
  expect(getSurfaceRange(z, 0, 99, 1, 1)).toEqual({ min: Number.MAX_SAFE_INTEGER, max: Number.MIN_SAFE_INTEGER });
});
