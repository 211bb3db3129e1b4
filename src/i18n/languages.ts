/** The app's own codes. */
export const SUPPORTED_LANGUAGES = ['en', 'ru', 'es', 'pt', 'zh_HANS', 'zh_HANT', 'vi', 'ko', 'tr', 'hi'] as const;

export type Language = (typeof SUPPORTED_LANGUAGES)[number];

export const DEFAULT_LANG = 'en';

/** The BCP 47 tag, as used by browsers and `Intl`. */
export const toLanguageTag = (language: Language): string =>
  ({ zh_HANS: 'zh-Hans', zh_HANT: 'zh-Hant' })[language as string] ?? language;

const isSupported = (code: string | null | undefined): code is Language =>
  (SUPPORTED_LANGUAGES as readonly (string | null | undefined)[]).includes(code);

/**
 * The language to show: the saved one, else that of the device, else English. A saved code that is not supported also
 * gives English. `device` is a code without a region, such as "pt".
 */
export function chooseLanguage(saved: string | null | undefined, device: string): Language {
  if (saved) return isSupported(saved) ? saved : DEFAULT_LANG;
  if (isSupported(device)) return device;
  return device === 'zh' ? 'zh_HANS' : DEFAULT_LANG;
}
