import { useEffect, useState } from 'react';
import { setPageLanguage } from '../platform/language/setPageLanguage';
import { catalogs } from './catalogs';
import { DEFAULT_LANG, toLanguageTag } from './languages';
import { showLanguage } from './translate';
import { useLanguage } from './useLanguage';

/** Brings the app into the user's language. False until then: a text rendered before would stay English. */
export function useInitLanguage(): boolean {
  const [isActive, setIsActive] = useState(false);
  const language = useLanguage();

  useEffect(() => {
    let isOutdated = false;
    catalogs[language]()
      .then(({ messages }) => {
        if (isOutdated) return;
        // One without texts shows in English
        const shown = Object.keys(messages).length ? language : DEFAULT_LANG;
        showLanguage(shown, messages);
        setPageLanguage(toLanguageTag(shown));
      })
      .catch((error) => console.error(`The texts in ${language} could not be loaded`, error))
      .finally(() => setIsActive(true));
    return () => {
      isOutdated = true;
    };
  }, [language]);

  return isActive;
}
