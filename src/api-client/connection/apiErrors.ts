import type { JsonRpcError, JsonRpcErrorDetails } from '../types/errors.ts';

/** Whether a caught value is an error that a request can fail with. */
export function isZolvantError(value: unknown): value is JsonRpcError {
  return typeof value === 'object' && value !== null && Object.hasOwn(value, 'message') && Object.hasOwn(value, 'code');
}

/** Whether the exchange doesn't know the method. */
export function isNotImplementedError(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && value.code === -32601;
}

/** Whether the exchange has nothing under the id or name that the request gave. */
export function isNotFoundError(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && value.code === 13020;
}

// The exchange never uses these codes: the app's own side of the connection fails with them.
const NOT_SENT = 1;
const NO_ANSWER = 2;

const USER_GONE = 'user_gone';

/** For a request that could not wait any longer for a connection or a login; it has not left the device. */
export const notSentError = (): JsonRpcError => ({ code: NOT_SENT, message: 'not_connected' });

/** The same for one whose user logged out, or was followed by another one, before it was sent. */
export const userGoneError = (): JsonRpcError => ({ ...notSentError(), data: { reason: USER_GONE } });

/** For a request that was sent and whose answer never came, or was empty: it may have been carried out or not. */
export const noAnswerError = (reason: 'timeout' | 'connection_lost' | 'empty'): JsonRpcError => ({
  code: NO_ANSWER,
  message: 'no_answer',
  data: { reason },
});

export function isNotSentError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NOT_SENT;
}

/** Whether a request was dropped with its user: nobody is there to know. */
export function isUserGoneError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NOT_SENT && errorReason(value) === USER_GONE;
}

export function isNoAnswerError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NO_ANSWER;
}

/**
 * Codes with which the exchange says something about whoever asks: a wrong or expired proof, a blocked account. With
 * any other one, such as maintenance or too many requests, the same proof may do in a moment.
 */
const CREDENTIALS_CODES = [
  -32602, 10000, 12000, 12999, 13000, 13001, 13002, 13003, 13004, 13005, 13006, 13007, 13009, 13010, 13011, 13012,
  13016, 13021, 13668, 13672,
];

/** Whether the exchange refused what a login or a session proves itself with, rather than to deal with it now. */
export function isCredentialsRefusal(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && CREDENTIALS_CODES.includes(value.code);
}

/** Whether the exchange no longer knows the session. With a renewed one, the same request may do. */
export const isSessionLostError = (value: unknown): boolean =>
  isZolvantError(value) &&
  value.code === 13009 &&
  ['session_not_found', 'invalid_token'].includes(errorReason(value) ?? '');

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
