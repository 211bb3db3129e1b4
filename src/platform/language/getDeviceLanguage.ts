import { getLocales } from 'expo-localization';

/** A language code such as "pt", or "" if the device has none. */
export const getDeviceLanguage = (): string => getLocales()[0]?.languageCode ?? '';
