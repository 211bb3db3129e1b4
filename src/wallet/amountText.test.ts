/*
 * Pins down how typed, pasted and finished amounts are turned into text, including entries that
 * are refused with null and limits that are rounded down.
 */
import { formatMaxAmount, readAmount, tidyAmount } from './amountText';

// Seven decimals are refused in "0.1234567" but pass in "1.0000000", which is a whole number.
// "2.500001" is just above the maximum and becomes that maximum, rounded down to six decimals.
test.each([
  ['', ''],
  ['.', '.'],
  ['.5', '.5'],
  ['1.', '1.'],
  ['0.123456', '0.123456'],
  ['0.1234567', null],
  ['1.0000000', '1.0000000'],
  ['1.2.3', null],
  ['-1', null],
  ['1e3', null],
  ['0x10', null],
  ['2.5', '2.5'],
  ['2.500001', '2.500000'],
  // More digits than a JavaScript number can hold
  ['0.00000000000000000000', '0.00000000000000000000'],
  ['12345678901234567890', null],
])('a field with a maximum of 2.5000009 turns %j into %j', (entry, text) => {
  expect(readAmount(entry, { decimals: 6, max: 2.5000009 })).toBe(text);
});

test('a pasted amount above the maximum is refused instead of cut', () => {
  // Typed, "1125" would become "2.500000".
  const paste = (entry: string) => readAmount(entry, { decimals: 6, max: 2.5, isPasted: true });
  expect(['1125', '2.5', ''].map(paste)).toEqual([null, '2.5', '']);
});

test('an amount has no cap while the maximum is unknown, and the maximum is rounded down', () => {
  expect(readAmount('7', { decimals: 8 })).toBe('7');
  expect(formatMaxAmount(0.999999999, 8)).toBe('0.99999999');
  expect(formatMaxAmount(1e-7, 8)).toBe('0.00000010');
  expect(['0.50', '1.', '.', '', '0.0000001'].map(tidyAmount)).toEqual(['0.5', '1', '0', '0', '0.0000001']);
});
