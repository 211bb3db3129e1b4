/*
 * Defines the languages that users can choose and how each is written.
 */
import type { Language } from '../../i18n/languages';

/**
 * The code is what the setting stores and what selections are compared by. The menu shows
 * nativeName, so that people recognise their own language whatever the app is set to; name is the
 * English one.
 */
export type LanguageRecord = { code: Language; name: string; nativeName: string };

/** The languages to choose from, in this order. */
export const languages: readonly LanguageRecord[] = [
  { code: 'en', name: 'English', nativeName: 'English' },
  { code: 'zh_HANS', name: 'Chinese simplified', nativeName: '简体中文' },
  { code: 'zh_HANT', name: 'Chinese traditional', nativeName: '繁體中文' },
  { code: 'es', name: 'Spanish', nativeName: 'Español' },
  { code: 'ko', name: 'Korean', nativeName: '한국어' },
  { code: 'pt', name: 'Portuguese', nativeName: 'Português' },
  { code: 'ru', name: 'Russian', nativeName: 'Русский' },
  { code: 'vi', name: 'Vietnamese', nativeName: 'Tiếng Việt' },
  { code: 'tr', name: 'Turkish', nativeName: 'Türkçe' },
  { code: 'hi', name: 'Hindi', nativeName: 'हिंदी' },
];
