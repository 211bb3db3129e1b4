import type { Language } from './languages';
import type { Catalog } from './translate';

/**
 * One folder a language, fetched when it is needed. English comes with the app. What English has got new,
 * `npm run prepare-language` gives to all others.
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
