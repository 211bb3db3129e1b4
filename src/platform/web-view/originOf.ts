/**
 * Scheme, host and port of a web address, or "" for any other. Documents that a page creates itself, as charts do for
 * their iframes, have a blob address that includes the page's origin.
 */
export const originOf = (url: string | undefined): string => url?.match(/^(?:blob:)?(https?:\/\/[^/\\?#]+)/)?.[1] ?? '';
