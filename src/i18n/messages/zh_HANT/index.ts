/**
 * No texts: `useInitLanguage` shows a catalog without keys in English.
 */
export const messages = {};
