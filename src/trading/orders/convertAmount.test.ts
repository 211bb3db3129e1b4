/*
 * Pins down conversion between currencies and percentages, including rounding and missing prices.
 */
import { convertAmount, convertAmountToPercentage, convertPercentageToAmount } from './convertAmount';

// 1.005 has no exact binary form and lies slightly below; the expected 1.01 holds only if the
// rounding works on decimals.
test.each([
  [{ amount: 1000, from: 'quote', to: 'base', price: 50000 }, 0.02],
  [{ amount: 0.015, from: 'base', to: 'quote', price: 50000 }, 750],
  [{ amount: 1.005, from: 'base', to: 'quote', price: 1, step: 0.01 }, 1.01],
  [{ amount: 7, from: 'base', to: 'base', price: 3 }, 7],
  [{ amount: 7, from: 'base', to: 'quote', price: undefined }, 0],
] as const)('%j is %p', (conversion, expected) => {
  expect(convertAmount(conversion)).toBe(expected);
});

// A round trip can lose a step: 1 of 3 gives 33.33 %, which is 0.9999 of 3 and rounds down to 0.9.
test('shares of a total round down', () => {
  expect(convertAmountToPercentage({ amount: 1, totalAmount: 3, amountStep: 0.01 })).toBe(33.33);
  expect(convertAmountToPercentage({ amount: 1, totalAmount: 0, amountStep: 0.01 })).toBe(0);
  expect(convertPercentageToAmount({ amount: 33.33, totalAmount: 3, amountStep: 0.1 })).toBe(0.9);
});
