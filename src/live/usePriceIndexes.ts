import { useMemo } from 'react';
import { baseOfIndex, PRICE_INDEXES } from './priceIndex';
import { useLiveData } from './useLiveData';

/** Prices in dollars by currency in lower case, changing at most every `intervalMs`. Unknown ones are missing. */
export function usePriceIndexes(currencies: readonly string[], intervalMs = 100): Record<string, number> {
  const indexNames = currencies.map((currency) => `${currency.toLowerCase()}_usd`);
  const prices = useLiveData(PRICE_INDEXES, indexNames, intervalMs);
  return useMemo(
    () => Object.fromEntries(Object.entries(prices).map(([indexName, price]) => [baseOfIndex(indexName), price])),
    [prices],
  );
}
