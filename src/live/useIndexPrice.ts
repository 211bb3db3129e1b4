import { useMemo, useState } from 'react';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { baseOfIndex, indexNameOf, PRICE_INDEXES } from './priceIndex';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLiveData } from './useLiveData';

type Subject<Names> = { currency: Names; index?: undefined } | { currency?: undefined; index: Names };

type Options = {
  /** In ms. */
  updateInterval?: number;
  /** Asks once at each gain of the focus instead of following the price. */
  fetchOnce?: boolean;
};

/**
 * The price of an index, 0 until it is known. A list of indexes gives those known: by currency in lower case when
 * currencies were given, else by index name.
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
  const client = useZolvantClient();
  const key = indexNames.join(' ');
  const [fetched, setFetched] = useState({ client, key, prices: NO_PRICES });

  useIsomorphicEffect(() => {
    let isSuperseded = false;
    const load = async (index_name: string) => {
      try {
        const { index_price } = await client.getIndexPrice({ index_name });
        if (isSuperseded) return;
        setFetched((before) => {
          const isSame = before.client === client && before.key === key;
          return { client, key, prices: { ...(isSame ? before.prices : NO_PRICES), [index_name]: index_price } };
        });
      } catch (error) {
        console.error(`The price of ${index_name} was not loaded:`, describeError(error));
      }
    };
    for (const name of key ? key.split(' ') : []) void load(name);
    return () => {
      isSuperseded = true;
    };
  }, [client, key]);

  return fetched.client === client && fetched.key === key ? fetched.prices : NO_PRICES;
}
