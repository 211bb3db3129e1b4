import { useMemo } from 'react';
import { toLanguageTag } from '../i18n/languages';
import { messages as english } from '../i18n/messages/en';
import { getShownLanguage, t } from '../i18n/translate';
import { type CountryCode, countries } from './countries';

export type CountryEntry = CountryCode & { name: string; englishName: string };

// The option `ignorePunctuation` scrambles the order on iPhones
const PUNCTUATION = /[\p{P}\s]/gu;

/** All countries and regions, with their names in the app's language and sorted by them. */
export function useCountries(): CountryEntry[] {
  const language = getShownLanguage();
  return useMemo(() => {
    const { compare } = new Intl.Collator(toLanguageTag(language));
    return countries
      .map((country) => ({ ...country, name: t(country.id), englishName: String(english[country.id]) }))
      .map((country) => ({ country, letters: country.name.replace(PUNCTUATION, '') }))
      .sort((a, b) => compare(a.letters, b.letters))
      .map(({ country }) => country);
  }, [language]);
}
