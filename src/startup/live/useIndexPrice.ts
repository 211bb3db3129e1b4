/*
 * Gives index prices from one of two sources: a live feed, or single requests when fetchOnce is
 * set. Both hooks run on every render, as React requires, and the unused one gets an empty list.
 * The result is then shaped by the subject: a number for a string, a record for a list.
 */
import { useMemo, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { baseOfIndex, indexNameOf, PRICE_INDEXES } from './priceIndex';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLiveData } from './useLiveData';

/**
 * The undefined counterparts make the two forms exclusive, so a caller can't pass both a currency
 * and an index.
 */
type Subject<Names> = { currency: Names; index?: undefined } | { currency?: undefined; index: Names };

type Options = {
  /** In ms. */
  updateInterval?: number;
  /** Asks once at each gain of the focus instead of following the price. */
  fetchOnce?: boolean;
};

const NONE: string[] = [];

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
  // A single name becomes a list of one, and empty names are dropped, so they are neither followed
  // nor requested.
  const indexNames = [names].flat().filter(Boolean).map(indexNameOf);
  const followed = useLiveData(PRICE_INDEXES, fetchOnce ? NONE : indexNames, updateInterval);
  const fetched = useFetchedPrices(fetchOnce ? indexNames : NONE);
  const prices = fetchOnce ? fetched : followed;
  const isByCurrency = currency !== undefined;

  const byName = useMemo(
    () =>
      isByCurrency
        ? Object.fromEntries(Object.entries(prices).map(([name, price]) => [baseOfIndex(name), price]))
        : prices,
    [prices, isByCurrency],
  );
  // A single name that was dropped or has no price yet gives 0, which callers can't tell from a
  // real price of 0.
  return typeof names === 'string' ? (prices[indexNames[0] ?? ''] ?? 0) : byName;
}

function useFetchedPrices(indexNames: readonly string[]): Record<string, number> {
  const client = useZolvantClient();
  // The array is new on each render, but the joined string compares by value, so the effect reruns
  // only when the names change. This relies on names without spaces.
  const key = indexNames.join(' ');
  const [fetched, setFetched] = useState<{ source: string; prices: Record<string, number> }>({
    source: '',
    prices: {},
  });
  useIsomorphicEffect(() => {
    let isOver = false;
    for (const index_name of key ? key.split(' ') : []) {
      client.getIndexPrice({ index_name }).then(
        ({ index_price }) => {
          // Answers that arrive after the names changed or the effect was cleaned up are ignored.
          if (isOver) return;
          // Answers arrive one by one: those for the same key are merged, while the first for a
          // new key discards the old prices.
          setFetched(({ source, prices }) => ({
            source: key,
            prices: { ...(source === key ? prices : {}), [index_name]: index_price },
          }));
        },
        (error) => console.error(`No price of ${index_name}:`, describeError(error)),
      );
    }
    return () => {
      isOver = true;
    };
  }, [client, key]);
  // Until the first answer for a new key, this hides the prices of the previous names.
  return fetched.source === key ? fetched.prices : NO_PRICES;
}

/**
 * One shared object, so that the useMemo above doesn't recompute on each render while prices are
 * missing.
 */
const NO_PRICES: Record<string, number> = {};
