import type { JsonRpcError, JsonRpcErrorDetails } from '../types/errors.ts';

/** Whether a caught value is an error that a request can fail with. */
export function isZolvantError(value: unknown): value is JsonRpcError {
  return typeof value === 'object' && value !== null && Object.hasOwn(value, 'message') && Object.hasOwn(value, 'code');
}

/** Whether the exchange doesn't know the method. */
export function isNotImplementedError(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && value.code === -32601;
}

// The exchange never uses these codes: the app's own side of the line fails with them.
const NOT_SENT = 1;
const NO_ANSWER = 2;

/** For a request that must not wait for a connection or a login; it has not left the device. */
export const notSentError = (): JsonRpcError => ({ code: NOT_SENT, message: 'not_connected' });

/** For a request that was sent and whose answer never came: the exchange may have carried it out or not. */
export const noAnswerError = (reason: 'timeout' | 'connection_lost'): JsonRpcError => ({
  code: NO_ANSWER,
  message: 'no_answer',
  data: { reason },
});

export function isNotSentError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NOT_SENT;
}

export function isNoAnswerError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NO_ANSWER;
}

/** The record within an API error; empty for one that has a text or nothing. */
export function errorDetails({ data }: JsonRpcError): JsonRpcErrorDetails {
  return typeof data === 'object' && data !== null ? data : {};
}

/** The reason within an API error, when it is a text. */
export function errorReason(error: JsonRpcError): string | undefined {
  const { reason } = errorDetails(error);
  return typeof reason === 'string' ? reason : undefined;
}

/** What a log may hold of a failure: the rest of an API error can repeat what the user typed. */
export function describeError(error: unknown): string {
  return isZolvantError(error) ? `${error.code} ${errorReason(error) ?? ''}`.trim() : String(error);
}
