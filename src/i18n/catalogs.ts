import type { Language } from './languages';
import type { Catalog } from './translate';

/**
 * One folder a language, fetched when it is needed. English comes with the app. A language is either empty, and shows in
 * English, or complete: `node scripts/prepare-language.mjs es` gives Spanish all files of the English one, and later
 * what English has got since. Texts that nobody has translated yet stand there in English.
 */
export const catalogs: Record<Language, () => Promise<{ messages: Catalog }>> = {
  en: async () => ({ messages: {} }),
  ru: () => import('./messages/ru'),
  es: () => import('./messages/es'),
  pt: () => import('./messages/pt'),
  zh_HANS: () => import('./messages/zh_HANS'),
  zh_HANT: () => import('./messages/zh_HANT'),
  vi: () => import('./messages/vi'),
  ko: () => import('./messages/ko'),
  tr: () => import('./messages/tr'),
  hi: () => import('./messages/hi'),
};
