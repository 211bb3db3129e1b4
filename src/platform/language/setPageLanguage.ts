/** Phones have no page. */
export const setPageLanguage = (_tag: string): void => {};
