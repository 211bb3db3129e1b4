import { useMemo } from 'react';
import { getExpiryFilterTimes, getExpiryKind } from '../model/expirations/expiryFilter';
import { useExpirations } from './useExpirations';

/** The expiry times by which a list of one kind of product can be filtered. */
export function useExpiryFilters(filterKind: string): number[] {
  const { expirations } = useExpirations('any', getExpiryKind(filterKind));
  return useMemo(() => getExpiryFilterTimes(expirations), [expirations]);
}
