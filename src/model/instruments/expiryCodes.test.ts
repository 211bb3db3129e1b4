/*
 * Checks that expiry codes and strikes survive the conversion between their text in names and
 * numbers.
 */
import { getExpirationFromString, getTimestampFromExpiryString, toExpiryCode } from './expiryCodes.ts';
import { formatStrike, parseStrike } from './strikes.ts';

test.each([
  ['27JUN25', new Date(2025, 5, 27), Date.UTC(2025, 5, 27, 8)],
  ['1JAN26', new Date(2026, 0, 1), Date.UTC(2026, 0, 1, 8)],
])('%s is sorted by local midnight and expires at 08:00 UTC', (code, midnight, expiry) => {
  expect(getExpirationFromString(code)).toBe(midnight.getTime());
  // 1JAN26 has six characters and is padded to 01JAN26 before it is cut at fixed positions.
  expect(getTimestampFromExpiryString(code)).toBe(expiry);
  expect(toExpiryCode(expiry)).toBe(code);
});

test('perpetuals come before every date', () => {
  expect(['PERP', 'PERPETUAL', '', undefined].map(getExpirationFromString)).toEqual([0, 0, 0, 0]);
  // A single PERP leg is enough for 1, whatever date stands beside it.
  expect(['PERP', '27DEC24_PERP', ''].map(getTimestampFromExpiryString)).toEqual([1, 1, 1]);
});

test('strikes in names have "d" as decimal point', () => {
  for (const [strike, text] of [
    [0.25, '0d25'],
    [60000, '60000'],
    [0.0000001, '0d0000001'],
  ] as const) {
    // 0.0000001 would print as 1e-7 by default, which isn't valid in a name.
    expect(formatStrike(strike)).toBe(text);
    expect(parseStrike(text)).toBe(strike);
  }
  expect(parseStrike('PERP')).toBeNaN();
});
