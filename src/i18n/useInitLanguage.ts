import { useEffect, useState } from 'react';
import { setPageLanguage } from '../platform/language/setPageLanguage';
import { catalogs } from './catalogs';
import { DEFAULT_LANG, toLanguageTag } from './languages';
import { showLanguage } from './translate';
import { useLanguage } from './useLanguage';

/** Loads the user's language. Don't render texts until it returns true: they would stay English. */
export function useInitLanguage(): boolean {
  const [isActive, setIsActive] = useState(false);
  const language = useLanguage();

  useEffect(() => {
    let isOutdated = false;
    catalogs[language]()
      .then(({ messages }) => {
        if (isOutdated) return;
        // A language without translations is shown in English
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
