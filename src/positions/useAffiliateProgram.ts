import { useCallback, useEffect, useMemo } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { AffiliateProgramInfoRecord } from '../api-client/types/records';
import { useLoaded } from '../live/useLoaded';
import { useOwnedState } from '../live/useOwnedState';

type AffiliateProgram = {
  /** Null until it has loaded */
  affiliateProgramInfo: AffiliateProgramInfoRecord | null;

  // The app doesn't use the fields below.
  /** Rejects when the exchange refuses. */
  enableAffiliateProgram: () => Promise<void>;
  /** False once the user's country turned out to be without the program */
  isAvailableInResidenceCountry: boolean;
  isAffiliateProgramEnabled: boolean;
};

/** The user's part in the affiliate program. The country comes from `useCountryOfResidence`. */
export function useAffiliateProgram(countryOfResidence: string | undefined): AffiliateProgram {
  const client = useZolvantClient();
  const { value: info = null, reload } = useLoaded((client) => client.getAffiliateProgramInfo(), [], {
    failure: 'The affiliate program was not loaded',
    isPrivate: true,
  });
  useEffect(() => void reload(), [reload]);

  const enableAffiliateProgram = useCallback(async () => {
    await client.enableAffiliateProgram();
    await reload();
  }, [client, reload]);

  const restrictedCountries = useAffiliateRestrictedCountries();
  const [{ isRestricted }, { set }] = useOwnedState({ isRestricted: false }, [], true);
  // Users who have taken part before may go on in any country. A missing flag says nothing
  const isNew = [info?.links_enabled, info?.payment_share_enabled, info?.previously_enabled].every(
    (flag) => flag === false,
  );
  const isOutside = isNew && countryOfResidence !== undefined && !!restrictedCountries?.includes(countryOfResidence);
  useEffect(() => {
    if (isOutside) set({ isRestricted: true });
  }, [isOutside, set]);

  return useMemo(
    () => ({
      affiliateProgramInfo: info,
      enableAffiliateProgram,
      isAvailableInResidenceCountry: !isRestricted,
      isAffiliateProgramEnabled: !!(info?.is_enabled || info?.payment_share_enabled),
    }),
    [info, enableAffiliateProgram, isRestricted],
  );
}

/** The codes of the countries without the affiliate program. Null until they are known. */
function useAffiliateRestrictedCountries(): string[] | null {
  const { value = null, reload } = useLoaded((client) => client.listAffiliateRestrictedCountries(), [], {
    failure: 'The countries without the affiliate program were not loaded',
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
