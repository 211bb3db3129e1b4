import type { CountryEntry } from '../useCountries';

/** The app's three-letter code for a stored country code, which may have two letters. */
export function findCountryCode(
  countries: readonly CountryEntry[],
  code: string | null | undefined,
): string | undefined {
  if (code?.length === 2) return countries.find(({ alt_code }) => alt_code === code)?.code;
  return code?.length === 3 || code?.length === 4 ? code : undefined;
}
