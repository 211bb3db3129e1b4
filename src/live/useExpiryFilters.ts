import { useMemo } from 'react';
import { getExpiryFilterTimes, getExpiryKind } from '../model/expirations/expiryFilter.ts';
import { useExpirations } from './useExpirations';

/** The expiry times that a list of a product kind can be narrowed to. */
export function useExpiryFilters(filterKind: string): number[] {
  const { expirations } = useExpirations('any', getExpiryKind(filterKind));
  return useMemo(() => getExpiryFilterTimes(expirations), [expirations]);
}
