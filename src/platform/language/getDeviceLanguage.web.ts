/**
 * A language code such as "pt". The library isn't used here, as it also loads number formats, which takes 5% of the
 * app's start.
 */
export const getDeviceLanguage = (): string => navigator.language.split('-', 1)[0] ?? '';
