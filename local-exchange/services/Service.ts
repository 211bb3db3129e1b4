import type { Exchange } from '../Exchange.ts';

/**
 * Answers an HTTP request to one of the exchange's other services: with a text, or with a value as JSON. `origin` is
 * where the request went to.
 */
export type Service = (path: string, query: URLSearchParams, exchange: Exchange, origin: string) => unknown;
