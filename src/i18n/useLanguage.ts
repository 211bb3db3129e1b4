import { useState } from 'react';
import { useSetting } from '../config/useSetting';
import { getDeviceLanguage } from '../platform/language/getDeviceLanguage';
import { chooseLanguage, type Language } from './languages';

/** The language chosen by the user, else by the device. */
export function useLanguage(): Language {
  const [saved] = useSetting('language');
  const [device] = useState(getDeviceLanguage);
  return chooseLanguage(saved, device);
}
