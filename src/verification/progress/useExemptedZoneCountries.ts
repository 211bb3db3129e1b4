import { useEffect } from 'react';
import { useLoaded } from '../../live/useLoaded';

/** Countries whose citizens and residents are exempt from the restrictions on Russia and Belarus. */
export function useExemptedZoneCountries(): readonly string[] | undefined {
  const { value, reload } = useLoaded((client) => client.listExemptedZoneCountries(), [], {
    failure: 'The exempted countries were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
