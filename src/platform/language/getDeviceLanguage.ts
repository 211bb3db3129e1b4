import { getLocales } from 'expo-localization';

/** A bare code such as "pt"; empty where the device names none. */
export const getDeviceLanguage = (): string => getLocales()[0]?.languageCode ?? '';
