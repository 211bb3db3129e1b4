import type { JsonRpcError } from '../../api-client/types/errors';

export type FailedRequest = { method: string; params?: Record<string, unknown> };

/** The record within an API error; empty for one that has a text or nothing. */
export function errorDetails({ data }: JsonRpcError): Record<string, unknown> {
  return typeof data === 'object' && data !== null ? data : {};
}
