import type { Language } from './languages';
import type { Catalog } from './translate';

/**
 * The translations of each language, loaded on demand. English is part of the app. `npm run prepare-language` adds new
 * English texts to all other languages.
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
