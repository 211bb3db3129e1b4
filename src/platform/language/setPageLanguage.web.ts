/** Tells screen readers which language to speak, and the browser which variants of Chinese characters to show. */
export const setPageLanguage = (tag: string): void => {
  document.documentElement.lang = tag;
};
