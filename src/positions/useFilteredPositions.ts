import { useMemo } from 'react';
import { filterByExpiry } from '../model/expirations/expiryFilter.ts';
import type { ComposedPosition } from './ComposedPosition';
import type { PositionFilter } from './PositionFilter';
import { usePositionsAll } from './usePositionsAll';

export function useFilteredPositions({ currency, kind, expiry }: PositionFilter): ComposedPosition[] {
  const { positions } = usePositionsAll({
    showAllInstruments: true,
    instrument: '',
    showAllCurrencies: currency === 'ALL',
    currency: currency === 'ALL' ? '' : currency,
    showFutures: kind === 'ALL' || kind === 'FUTURE',
    showOptions: kind === 'ALL' || kind === 'OPTION',
  });
  return useMemo(() => positions.filter(filterByExpiry(expiry)), [positions, expiry]);
}
