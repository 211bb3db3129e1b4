import { useMemo } from 'react';
import { baseOfIndex, PRICE_INDEXES } from './priceIndex';
import { useLiveData } from './useLiveData';

const KEPT_PRICES = { ...PRICE_INDEXES, isKeptWhenLost: true };

/**
 * Prices in dollars by currency in lower case, to value balances. They change at most every `intervalMs`. Unknown
 * prices are missing; known ones stay during a break of the connection.
 */
export function usePriceIndexes(currencies: readonly string[], intervalMs = 100): Record<string, number> {
  const indexNames = currencies.map((currency) => `${currency.toLowerCase()}_usd`);
  const prices = useLiveData(KEPT_PRICES, indexNames, intervalMs);
  return useMemo(
    () => Object.fromEntries(Object.entries(prices).map(([indexName, price]) => [baseOfIndex(indexName), price])),
    [prices],
  );
}
