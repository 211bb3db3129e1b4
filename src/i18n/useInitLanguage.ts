import { getLocales } from 'expo-localization';
import { useEffect, useState } from 'react';
import { useSetting } from '../config/useSetting';
import { catalogs } from './catalogs';
import { chooseLanguage, DEFAULT_LANG } from './languages';
import { showLanguage } from './translate';

/** Brings the app into the user's language. False until then: a text rendered before would stay English. */
export function useInitLanguage(): boolean {
  const [saved] = useSetting('language');
  const [device] = useState(() => getLocales()[0]?.languageCode ?? DEFAULT_LANG);
  const [isActive, setIsActive] = useState(false);
  const language = chooseLanguage(saved, device);

  useEffect(() => {
    let isOutdated = false;
    catalogs[language]()
      .then(({ messages }) => {
        if (!isOutdated) showLanguage(language, messages);
      })
      .catch((error) => console.error(`The texts in ${language} could not be loaded`, error))
      .finally(() => setIsActive(true));
    return () => {
      isOutdated = true;
    };
  }, [language]);

  return isActive;
}
