/*
 * Orders futures spreads by the names of their legs and passes on the sorting state and handlers
 * of the list sorting hook beside the sorted rows. Legs are looked up once per sort instead of in
 * each comparison.
 */
import { useMemo } from 'react';
import type { SortOrder } from '../../../design-system/lists/SortingArrows';
import type { ComboDetailsRecord } from '../../../store/inventory/InventoryState';
import { compareInstrumentName } from '../../../trading/market-rows/compareInstrumentName';
import { useListSorting } from '../../../trading/market-rows/useListSorting';
import { extractLegs } from './extractLegs';

export type SpreadSortKey = 'longLeg' | 'shortLeg';

/** Sorts by one leg, then by the other. */
export function useSortFutureSpreads(
  spreads: readonly ComboDetailsRecord[],
  initialKey: SpreadSortKey,
  initialOrder: SortOrder,
) {
  const sorting = useListSorting(initialKey, initialOrder);
  const { orderBy, order } = sorting;

  const sortedInstruments = useMemo(() => {
    const legs = extractLegs(spreads);
    // A spread without known legs compares as an empty name instead of throwing.
    const compare = (a: ComboDetailsRecord, b: ComboDetailsRecord, side: 'long' | 'short') =>
      compareInstrumentName(legs[a.instrumentName]?.[side] ?? '', legs[b.instrumentName]?.[side] ?? '', order);
    const [first, second] = orderBy === 'longLeg' ? (['long', 'short'] as const) : (['short', 'long'] as const);
    // The copy matters because sort works in place and would reorder the caller's array. A result
    // of 0 for the first leg is falsy, so equal first legs fall through to the second.
    return [...spreads].sort((a, b) => compare(a, b, first) || compare(a, b, second));
  }, [spreads, orderBy, order]);

  return { ...sorting, sortedInstruments };
}
