import { useEffect } from 'react';
import { useLoaded } from '../../live/useLoaded';

/** Codes of the countries whose citizens and residents the exchange serves whatever their other country is. */
export function useExemptedZoneCountries(): readonly string[] | undefined {
  const { value, reload } = useLoaded((client) => client.listExemptedZoneCountries(), [], {
    failure: 'The exempted countries were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
