/*
 * Counts futures and options among the user's positions in the store, without needing live prices,
 * and counts again when the positions, currency or expiry change.
 */
import { useMemo } from 'react';
import { filterByExpiry } from '../model/expirations/expiryFilter';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import { positionsSelector } from '../store/selectors/userSelectors';
import type { PositionFilter } from './PositionFilter';

/** The number of positions of each kind that pass a filter, whose own kind is ignored. */
export function usePositionsCountByKind({ currency, expiry }: Pick<PositionFilter, 'currency' | 'expiry'>) {
  const positions = useAppSelector(positionsSelector);
  return useMemo(() => {
    // `ALL` skips the currency check. For a specific currency, a position whose name can't be
    // split has no currency to compare and drops out.
    const passing = Object.values(positions)
      .filter(filterByExpiry(expiry))
      .filter(
        ({ instrument_name: name }) => currency === 'ALL' || ZolvantTypes.splitInstrument(name)?.currency === currency,
      );
    return {
      futuresCount: passing.filter(({ kind }) => kind === 'future').length,
      optionsCount: passing.filter(({ kind }) => kind === 'option').length,
    };
  }, [positions, currency, expiry]);
}
