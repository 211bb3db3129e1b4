import { useEffect, useState } from 'react';
import { useSetting } from '../config/useSetting';
import { getDeviceLanguage } from '../platform/language/getDeviceLanguage';
import { catalogs } from './catalogs';
import { chooseLanguage } from './languages';
import { showLanguage } from './translate';

/** Brings the app into the user's language. False until then: a text rendered before would stay English. */
export function useInitLanguage(): boolean {
  const [saved] = useSetting('language');
  const [device] = useState(getDeviceLanguage);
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
