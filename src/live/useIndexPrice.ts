import { useMemo } from 'react';
import { baseOfIndex, indexNameOf, PRICE_INDEXES } from './priceIndex';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLiveData } from './useLiveData';
import { logFailure, useLoaded } from './useLoaded';

type Subject<Names> = { currency: Names; index?: undefined } | { currency?: undefined; index: Names };

type Options = {
  /** In ms. */
  updateInterval?: number;
  /** Fetches the price once each time the screen gains focus, instead of subscribing to it. */
  fetchOnce?: boolean;
};

/**
 * The price of one index, 0 until it is known. For a list it returns the prices known so far: by currency in lower case
 * if currencies were given, else by index name.
 */
export function useIndexPrice(subject: Subject<string>, options?: Options): number;
export function useIndexPrice(subject: Subject<readonly string[]>, options?: Options): Record<string, number>;
export function useIndexPrice(
  { currency, index }: Subject<string | readonly string[]>,
  { updateInterval, fetchOnce = false }: Options = {},
): number | Record<string, number> {
  const names = currency ?? index;
  const indexNames = [names].flat().filter(Boolean).map(indexNameOf);
  const followed = useLiveData(PRICE_INDEXES, fetchOnce ? [] : indexNames, updateInterval);
  const fetched = useFetchedPrices(fetchOnce ? indexNames : []);
  const prices = fetchOnce ? fetched : followed;
  const isByCurrency = currency !== undefined;

  const known = useMemo(() => {
    const entries = Object.entries(prices);
    return Object.fromEntries(entries.map(([name, price]) => [isByCurrency ? baseOfIndex(name) : name, price]));
  }, [prices, isByCurrency]);
  return typeof names === 'string' ? (prices[indexNames[0] ?? ''] ?? 0) : known;
}

const NO_PRICES: Record<string, number> = {};

function useFetchedPrices(indexNames: readonly string[]): Record<string, number> {
  const key = indexNames.join(' ');
  const { value = NO_PRICES, reload } = useLoaded<Record<string, number>>(
    async (client, before) => {
      const prices = { ...before };
      const load = async (index_name: string) => {
        try {
          prices[index_name] = (await client.getIndexPrice({ index_name })).index_price;
        } catch (error) {
          logFailure(`The price of ${index_name} was not loaded`, error);
        }
      };
      await Promise.all(key.split(' ').map(load));
      return prices;
    },
    [key],
    { failure: 'The prices were not loaded' },
  );

  useIsomorphicEffect(() => {
    if (key) void reload();
  }, [reload, key]);

  return value;
}
