import { useMemo } from 'react';
import { useSetting } from '../config/useSetting';
import { type CountryEntry, getCountries } from './countries';

/** All countries and regions, in the order of the app's language. */
export function useCountries(): CountryEntry[] {
  const [language] = useSetting('language');
  return useMemo(() => {
    const { compare } = new Intl.Collator(language?.replace('_', '-').toLowerCase(), { ignorePunctuation: true });
    return [...getCountries()].sort((a, b) => compare(a.name, b.name));
  }, [language]);
}
