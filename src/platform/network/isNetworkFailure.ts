/** Error texts of HTTP requests without a network, on phones and in the browsers. */
const TEXTS = ['Network request failed', 'fetch failed', 'Failed to fetch', 'Load failed', 'NetworkError'];

export const isNetworkFailure = ({ message }: { message?: string }): boolean =>
  TEXTS.some((text) => message?.includes(text));
