/** Screen readers speak the page's language, and the browser picks the shape of Chinese characters by it. */
export const setPageLanguage = (tag: string): void => {
  document.documentElement.lang = tag;
};
