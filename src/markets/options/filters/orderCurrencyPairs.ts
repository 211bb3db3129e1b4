/** Currencies come before pairs, both in alphabetical order. */
export const orderCurrencyPairs = (currencyPairs: readonly string[]): string[] =>
  [...currencyPairs].sort((a, b) => Number(a.includes('_')) - Number(b.includes('_')) || a.localeCompare(b));
