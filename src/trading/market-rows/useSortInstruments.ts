/*
 * Joins a list's chosen sorting with live tickers and returns the instruments in that order. The
 * names decide which tickers are followed, and each published set of tickers or change of sorting
 * leads to a new sort. The setters of `useListSorting` are passed on, so a header can drive the
 * same state.
 */
import { useMemo } from 'react';
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import type { SortOrder } from '../../design-system/lists/SortingArrows';
import { useTickers } from '../../live/useTickers';
import { compareNumber } from '../../model/numbers/compareNumber';
import { compareInstrumentName } from './compareInstrumentName';
import { useListSorting } from './useListSorting';

export type SortKey = 'instrumentName' | 'price' | 'priceChange' | 'volumeChange';

const PUBLISH_INTERVAL_MS = 3000;

/**
 * A figure may be missing, as may `stats`; the sort below then counts it as 0.
 */
const figures: Record<Exclude<SortKey, 'instrumentName'>, (ticker: TickerRecord) => number | null | undefined> = {
  price: ({ mark_price }) => mark_price,
  priceChange: ({ stats }) => stats?.price_change,
  volumeChange: ({ stats }) => stats?.volume_usd,
};

/**
 * Sorts by live figures, at most every three seconds, so that rows don't move under the finger. Subscribes to the
 * tickers of `followedNames`, by default to those of the given instruments.
 */
export function useSortInstruments(
  instruments: readonly InstrumentRecord[],
  initialKey: SortKey,
  initialOrder: SortOrder,
  followedNames?: readonly string[],
) {
  const sorting = useListSorting(initialKey, initialOrder);
  const { orderBy, order } = sorting;
  // Memoized so that `useTickers` gets the same array until an input changes. A `followedNames`
  // built anew on each render would defeat this.
  const names = useMemo(
    () => followedNames ?? instruments.map(({ instrument_name }) => instrument_name),
    [followedNames, instruments],
  );
  const tickers = useTickers(names, { updateInterval: PUBLISH_INTERVAL_MS });

  const sortedInstruments = useMemo(() => {
    const figureOf = ({ instrument_name: name }: InstrumentRecord) => {
      const ticker = tickers[name];
      return (orderBy !== 'instrumentName' && ticker && figures[orderBy](ticker)) || 0;
    };
    // Sorts a copy, since `sort` works in place and the array belongs to the caller. Instruments
    // with equal figures keep their given order.
    return [...instruments].sort((a, b) =>
      orderBy === 'instrumentName'
        ? compareInstrumentName(a.instrument_name, b.instrument_name, order)
        : compareNumber(figureOf(a), figureOf(b), order),
    );
  }, [instruments, tickers, orderBy, order]);

  // True once tickers number at least half the instruments: 5 instruments need 3, and an empty
  // list is ready at once.
  const isReady = Object.keys(tickers).length >= instruments.length / 2;
  return { ...sorting, sortedInstruments, isReady };
}
