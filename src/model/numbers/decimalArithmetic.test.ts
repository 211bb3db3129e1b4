/*
 * Checks that arithmetic and step rounding work on the decimal value of a number, not on its
 * binary approximation.
 */
import {
  countDecimals,
  floatAdd,
  floatDivide,
  floatModulo,
  floatMultiply,
  floatSubs,
  toFixedAndRound,
} from './decimalArithmetic.ts';
import { roundWithStepBase, roundWithStepBaseAndBoundaries } from './roundWithStepBase.ts';

// Plain floating point gets these wrong; the others have a missing operand
test.each([
  [floatAdd, 0.1, 0.2, 0.3],
  [floatAdd, undefined, 2, 2],
  [floatSubs, 0.3, 0.1, 0.2],
  [floatSubs, null, 2, -2],
  [floatMultiply, 1.1, 3, 3.3],
  [floatDivide, 0.3, 0.1, 3],
  [floatDivide, 2e-20, 3, 6.6666666666666666e-21],
  [floatModulo, 1, 0.1, 0],
  [floatModulo, -1, 0.3, -0.1],
])('%p of %p and %p is %p', (operation, a, b, result) => {
  // `toBe` compares exactly, with no tolerance. 2e-20 / 3 needs the 60 decimal places of
  // `Decimal`; with 20 it would round to 1e-20.
  expect(operation(a, b)).toBe(result);
});

test('countDecimals counts the decimals of the shortest notation', () => {
  expect([0.0001, 1e-7, 100, 1.5, undefined].map(countDecimals)).toEqual([4, 7, 0, 1, 0]);
});

test('toFixedAndRound rounds the decimal value, halves away from zero', () => {
  // The double nearest to 1.005 lies slightly below it, so binary rounding would give 1.00.
  expect(toFixedAndRound(1.005, 2)).toBe('1.01');
  expect(toFixedAndRound(-1.5, 0)).toBe('-2');
  expect(toFixedAndRound(1234567.5, 2)).toBe('1234567.50');
});

// In plain floating point 0.3 / 0.1 is just under 3, so flooring would give 0.2. A step of 0 or
// less leaves the value unchanged.
test.each([
  [0.123456, 0.0001, 'nearest', 0.1235],
  [1.005, 0.01, 'nearest', 1.01],
  [5, 2, 'nearest', 6],
  [-5, 2, 'nearest', -6],
  [0.3, 0.1, 'floor', 0.3],
  [0.7, 0.1, 'ceiling', 0.7],
  [1.01, 0.5, 'ceiling', 1.5],
  [-0.3, 1, 'ceiling', 0],
  [-0.3, 1, 'floor', -1],
  [0.123, 0, 'nearest', 0.123],
  [0.123, -1, 'floor', 0.123],
] as const)('%p in steps of %p, %s: %p', (value, step, rounding, result) => {
  // `toBe` tells -0 from 0, so -0.3 rounded up must give a plain 0.
  expect(roundWithStepBase(value, step, rounding)).toBe(result);
});

test('rounded values stay within the bounds, and a bound of 0 is ignored', () => {
  expect(roundWithStepBaseAndBoundaries(0.00004, 0.0001, 'nearest', { min: 0.0001 })).toBe(0.0001);
  expect(roundWithStepBaseAndBoundaries(0.00004, 0.0001, 'nearest', { min: 0 })).toBe(0);
  // The upper bound of 5.2 isn't a multiple of 0.5, so the result is 5, the highest step within
  // it.
  expect(roundWithStepBaseAndBoundaries(7.3, 0.5, 'floor', { min: 1, max: 5.2 })).toBe(5);
  expect(roundWithStepBaseAndBoundaries(7.3, 0.5, 'floor', { max: 0 })).toBe(7);
});
