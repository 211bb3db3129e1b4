/*
 * Turns the store's record of spot pairs into an array, which stays the same object until that
 * record changes, so memos that depend on it hold.
 */
import { useMemo } from 'react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { useAppSelector } from '../../store/hooks';
import { spotsSelector } from '../../store/selectors/inventorySelectors';

/** The spot pairs, in the inventory's order. */
export function useSpotInstruments(): InstrumentRecord[] {
  const spots = useAppSelector(spotsSelector);
  return useMemo(() => Object.values(spots), [spots]);
}
