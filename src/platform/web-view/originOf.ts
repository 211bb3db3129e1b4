/** Scheme, host and port of a web address; empty for any other. */
export const originOf = (url: string | undefined): string => url?.match(/^https?:\/\/[^/\\?#]+/)?.[0] ?? '';
