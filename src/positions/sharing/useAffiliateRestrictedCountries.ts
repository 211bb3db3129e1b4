import { useEffect } from 'react';
import { useLoaded } from '../../live/useLoaded';

/** The codes of the countries without the affiliate program. Null until they are known. */
export function useAffiliateRestrictedCountries(): string[] | null {
  const { value = null, reload } = useLoaded((client) => client.listAffiliateRestrictedCountries(), [], {
    failure: 'The countries without the affiliate program were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
