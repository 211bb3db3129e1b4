import type { BannedCountryStateRecord } from '../../api-client/types/records';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';

/** Whether the user connects from a restricted country. Null until it is known. */
export function useBannedCountryState(): BannedCountryStateRecord | null {
  const { value = null, reload } = useLoaded((client) => client.getBannedCountryState(), [], {
    failure: 'The state of the country was not loaded',
    isPrivate: true,
  });
  useIsomorphicEffect(() => void reload(), [reload]);
  return value;
}
