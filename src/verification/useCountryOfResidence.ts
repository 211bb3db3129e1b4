import { useEffect } from 'react';
import { useLoaded } from '../live/useLoaded';

const NOT_SET = 'country_of_residence_not_set';

/** The code of the user's country as the exchange has verified it, or that there is none yet. Nothing until it is known. */
export function useCountryOfResidence(): string | undefined {
  const { value, reload } = useLoaded(async (client) => (await client.getKycCountry()) ?? NOT_SET, [], {
    failure: 'The country of residence was not loaded',
    isPrivate: true,
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
