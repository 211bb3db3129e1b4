/** Only web pages have a language. */
export const setPageLanguage = (_tag: string): void => {};
