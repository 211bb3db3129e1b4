/*
 * Compares whole strings, so separators, trailing zeros, spaces and suffixes count as much as
 * digits. The tables lead from plain and currency formats over signed text to the short formats
 * with a suffix. Rows with a currency code also depend on that currency's force2Decimals setting.
 */
import { formatCompactNumber, formatCompactNumberForCurrencyFloor } from './formatCompactNumber.ts';
import { formatEquity, getNumberWithoutTrailingZeroes } from './formatEquity.ts';
import {
  formatNonZero,
  formatNumber,
  formatNumberForCurrency,
  formatSigned,
  formatWithFixedDigits,
  getDollarPrice,
  stringWithDecimals,
} from './formatNumber.ts';

// The float for 1.005 lies slightly below it, yet 1.01 is expected: the decimal library rounds the
// digits as written, halves away from zero.
test.each([
  [1234.5, undefined, '1,234.5'],
  [0.12345, undefined, '0.123'],
  [1.005, 2, '1.01'],
  [-1.005, 2, '-1.01'],
  [1234567, 2, '1,234,567.00'],
  [0.0000001, 7, '0.0000001'],
  [-0, 2, '0.00'],
  [-0.001, 2, '0.00'],
  [undefined, 2, 'NaN'],
])('formatNumber of %p with %p decimals: %s', (value, decimals, text) => {
  expect(formatNumber(value, decimals)).toBe(text);
});

// With 2 decimals the limit is 0.01: -0.00304 is below it, becomes "-0.0030" by toPrecision(2) and
// then loses its last zero, while 0.0304 is rounded normally.
test.each([
  [-0.00304, 2, '-0.003'],
  [0.0000021, 4, '0.0000021'],
  [0.0304, 2, '0.03'],
  [0, 2, '0.00'],
])('formatNonZero of %p with %p decimals: %s', (value, decimals, text) => {
  expect(formatNonZero(value, decimals)).toBe(text);
});

test.each([
  [undefined, undefined, '0.0000'],
  [9.49, undefined, '9.4900'],
  [9.5, undefined, '9.500'],
  [-123.456, undefined, '-123.46'],
  [1234.5, 'BTC', '1,234.5'],
  [9999.4, '', '9,999.4'],
  [9999.5, undefined, '10,000'],
  [12345.6, undefined, '12,346'],
  [12345.6, 'USDC', '12,345.60'],
  [0.5, 'sol', '0.50'],
])('formatNumberForCurrency of %p in %p: %s', (value, currency, text) => {
  expect(formatNumberForCurrency(value, currency)).toBe(text);
});

// The integer part of -1.55 is "-1", two characters, so one decimal remains. 1234.5 already
// exceeds three digits, and the decimals stop at 0.
test('formatWithFixedDigits limits the total number of digits', () => {
  expect(formatWithFixedDigits(1.5, 3)).toBe('1.50');
  expect(formatWithFixedDigits(1.5, 3, { trailingZeros: false })).toBe('1.5');
  expect(formatWithFixedDigits(-1.55, 3)).toBe('-1.6');
  expect(formatWithFixedDigits(1234.5, 3)).toBe('1,235');
});

// The minus follows the sign of the input, not of the rounded text, so -0.001 keeps it. -0 isn't
// less than 0 and counts as positive.
test.each([
  [1234.5, 2, undefined, undefined, '1,234.50'],
  ['2.5', 1, undefined, undefined, '2.5'],
  [1.5, 2, true, true, '+$1.50'],
  [-1.5, 2, undefined, true, ' -1.50'],
  [-1.5, 2, true, undefined, '$ -1.50'],
  [-1.5, 2, '€', undefined, '€ -1.50'],
  [-0.001, 2, undefined, undefined, ' -0.00'],
  [-0, 2, undefined, true, '+0.00'],
])('stringWithDecimals(%p, %p, %p, %p) is "%s"', (value, decimals, sign, plus, text) => {
  expect(stringWithDecimals(value, decimals, sign, plus)).toBe(text);
});

// -0.005 is rounded to 0.01, which isn't zero, so its minus and the space before it stay.
test('formatSigned has no minus for values that are rounded to 0', () => {
  expect([formatSigned(-0.001, 2), formatSigned(-0.001, 2, true), formatSigned(-0.005, 2)]).toEqual([
    '0.00',
    '$0.00',
    ' -0.01',
  ]);
});

// The suffix is chosen before rounding: 999999 is divided once to 999.999, which toFixed turns
// into 1000.00. Division stops at T, so larger values just get more digits.
test.each([
  [0, false, '<0.001'],
  [-5, false, '<0.001'],
  [0.005, false, '<0.01'],
  // Rounds the binary value, unlike the functions above
  [1.005, false, '1.00'],
  [999.999, false, '1000.00'],
  [999999, false, '1000.00K'],
  [1500, false, '1.50K'],
  [1500, true, '1.5K'],
  [1234567, false, '1.23M'],
  [1.5e15, false, '1500.00T'],
])('formatEquity of %p, trimmed %p: %s', (value, trim, text) => {
  expect(formatEquity(value, 0, 2, trim)).toBe(text);
});

test('only zeros after the point are dropped', () => {
  expect(['1.500', '2.000', '0.0', '100', '1.05', ''].map(getNumberWithoutTrailingZeroes)).toEqual([
    '1.5',
    '2',
    '0',
    '100',
    '1.05',
    '',
  ]);
});

test('a dollar price is in whole cents', () => {
  expect(getDollarPrice(0.0125, 64123.45)).toBe(801.54);
});

// 0 skips the branch for tiny amounts, so it is "0" and not "<0.001". 12345 is divided by 1000 and
// cut to four digits, 12.35.
test.each([
  [2.34567e9, {}, '2.346B'],
  [1.5e6, {}, '1.5M'],
  [12345, {}, '12.35k'],
  [1234.56, {}, '1,235'],
  [123.46, {}, '123.5'],
  [12.345, {}, '12.35'],
  [1.2345, {}, '1.235'],
  [1.2345, { force2Decimals: true }, '1.23'],
  [0.12345, {}, '0.1235'],
  [0.0005, {}, '<0.001'],
  [0.005, { force2Decimals: true }, '<0.01'],
  [0, {}, '0'],
  [-12345, {}, '-12,350'],
])('formatCompactNumber of %p with %p: %s', (value, options, text) => {
  expect(formatCompactNumber(value, options)).toBe(text);
});

// Rounding to the nearest would give 1.24 and 20k, more than the balance.
test('formatCompactNumberForCurrencyFloor rounds down', () => {
  expect(formatCompactNumberForCurrencyFloor(1.239, 'USDC')).toBe('1.23');
  expect(formatCompactNumberForCurrencyFloor(19999, 'BTC')).toBe('19.99k');
});
