/*
 * Checks, for each supported language, that the hook returns countries in that language's
 * alphabetical order with punctuation left out of the comparison.
 */
import { renderHook } from '@testing-library/react';
import { catalogs } from '../i18n/catalogs';
import { SUPPORTED_LANGUAGES, toLanguageTag } from '../i18n/languages';
import { showLanguage } from '../i18n/translate';
import { useCountries } from './useCountries';

test.each(SUPPORTED_LANGUAGES)('countries are in the order of %s, whatever their punctuation', async (language) => {
  // Must come before the hook renders, because the hook reads the shown language and its messages
  // then.
  showLanguage(language, (await catalogs[language]()).messages);
  const names = renderHook(useCountries).result.current.map(({ name }) => name);
  const { compare } = new Intl.Collator(toLanguageTag(language), { ignorePunctuation: true });
  // Sorts a copy: sorting `names` itself would make both sides the same array.
  expect(names).toEqual([...names].sort(compare));
});
