/**
 * Scheme, host and port of a web address; empty for any other. What a page has made itself, as charts do for their frames,
 * has a blob address and the page's own origin.
 */
export const originOf = (url: string | undefined): string => url?.match(/^(?:blob:)?(https?:\/\/[^/\\?#]+)/)?.[1] ?? '';
