import { useEffect } from 'react';
import { useLoaded } from '../live/useLoaded';

const NOT_SET = 'country_of_residence_not_set';

/** The user's verified country code, or "country_of_residence_not_set". Undefined until it is known. */
export function useCountryOfResidence(): string | undefined {
  const { value, reload } = useLoaded(async (client) => (await client.getKycCountry()) ?? NOT_SET, [], {
    failure: 'The country of residence was not loaded',
    isPrivate: true,
  });
  useEffect(() => void reload(), [reload]);
  return value;
}
