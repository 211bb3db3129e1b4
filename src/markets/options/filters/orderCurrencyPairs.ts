/** Currencies come before pairs, and both in the order of the alphabet. */
export const orderCurrencyPairs = (currencyPairs: readonly string[]): string[] =>
  [...currencyPairs].sort((a, b) => Number(a.includes('_')) - Number(b.includes('_')) || a.localeCompare(b));
