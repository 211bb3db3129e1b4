import type { Exchange } from '../Exchange.ts';

/**
 * Answers an HTTP request to a service beside the API. Strings are sent as text, other values as JSON. `origin` is the
 * address of this server.
 */
export type Service = (path: string, query: URLSearchParams, exchange: Exchange, origin: string) => unknown;
