/*
 * Gives a component the sorted instrument names of the positions that pass the filter. The hook
 * reads the positions from the store and hands them, with the parts of the filter, to one memoized
 * function shared by its callers.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { PositionRecord } from '../../api-client/types/orders';
import { filterByExpiry } from '../../model/expirations/expiryFilter';
import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';
import { sortTreeData } from '../model/getTableData';
import { selectPositions, toSelection } from '../model/selectPositions';
import type { PositionFilter } from '../PositionFilter';

/**
 * The same arguments give back the same array. Without this, `useAppSelector` would get a new
 * array at each run and render again for nothing. The in-place sort is harmless, as `map` has just
 * made the array.
 */
const selectNames = weakMapMemoize(
  (
    positions: Record<string, PositionRecord>,
    currency: PositionFilter['currency'],
    kind: PositionFilter['kind'],
    expiry: PositionFilter['expiry'],
  ) =>
    selectPositions(positions, toSelection({ currency, kind }))
      .filter(filterByExpiry(expiry))
      .map(({ instrument_name }) => instrument_name)
      .sort((a, b) => sortTreeData(a, b, false)),
);

/** Like `useFilteredPositions`, for a list whose rows subscribe to their own prices. */
export const useFilteredPositionNames = ({ currency, kind, expiry }: PositionFilter): string[] =>
  useAppSelector((state) => selectNames(positionsSelector(state), currency, kind, expiry));
