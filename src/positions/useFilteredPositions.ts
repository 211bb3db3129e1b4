/*
 * Narrows the live positions by currency and kind through the selection, then by expiry in a memo,
 * so the array stays the same until the positions or the expiry change.
 */
import { useMemo } from 'react';
import { filterByExpiry } from '../model/expirations/expiryFilter';
import type { ComposedPosition } from './ComposedPosition';
import { toSelection } from './model/selectPositions';
import type { PositionFilter } from './PositionFilter';
import { usePositionsAll } from './usePositionsAll';

export function useFilteredPositions({ currency, kind, expiry }: PositionFilter): ComposedPosition[] {
  const { positions } = usePositionsAll(toSelection({ currency, kind }));
  return useMemo(() => positions.filter(filterByExpiry(expiry)), [positions, expiry]);
}
