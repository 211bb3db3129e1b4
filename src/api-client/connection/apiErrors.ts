import type { JsonRpcError, JsonRpcErrorDetails } from '../types/errors.ts';

/** Whether a caught value is an API error: the exchange's own, or one of those below. */
export function isZolvantError(value: unknown): value is JsonRpcError {
  return typeof value === 'object' && value !== null && Object.hasOwn(value, 'message') && Object.hasOwn(value, 'code');
}

/** Whether the exchange doesn't know the method. */
export function isNotImplementedError(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && value.code === -32601;
}

/** Whether the exchange didn't find the id or name in the request. */
export function isNotFoundError(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && value.code === 13020;
}

// Codes of the app's own errors. The exchange never uses them.
const NOT_SENT = 1;
const NO_ANSWER = 2;

const USER_GONE = 'user_gone';

/** For a request that was never sent, because there was no connection or login in time. */
export const notSentError = (): JsonRpcError => ({ code: NOT_SENT, message: 'not_connected' });

/** For a request that was never sent, because its user logged out or was replaced before. */
export const userGoneError = (): JsonRpcError => ({ ...notSentError(), data: { reason: USER_GONE } });

/** For a request whose answer never came or was empty: it may or may not have been carried out. */
export const noAnswerError = (reason: 'timeout' | 'connection_lost' | 'empty'): JsonRpcError => ({
  code: NO_ANSWER,
  message: 'no_answer',
  data: { reason },
});

export function isNotSentError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NOT_SENT;
}

/** Whether a request was dropped because its user has gone. There is nobody to report it to. */
export function isUserGoneError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NOT_SENT && errorReason(value) === USER_GONE;
}

export function isNoAnswerError(value: unknown): boolean {
  return isZolvantError(value) && value.code === NO_ANSWER;
}

/**
 * Codes that reject the credentials themselves: wrong or expired ones, or a blocked account. After any other error,
 * such as maintenance or too many requests, the same credentials may work a moment later.
 */
const CREDENTIALS_CODES = [
  -32602, 10000, 12000, 12999, 13000, 13001, 13002, 13003, 13004, 13005, 13006, 13007, 13009, 13010, 13011, 13012,
  13016, 13021, 13668, 13672,
];

/** Whether the exchange rejected the credentials of a login or session, rather than failing temporarily. */
export function isCredentialsRefusal(value: unknown): value is JsonRpcError {
  return isZolvantError(value) && CREDENTIALS_CODES.includes(value.code);
}

/** Whether the exchange no longer knows the session. With a renewed session, the same request may succeed. */
export const isSessionLostError = (value: unknown): boolean =>
  isZolvantError(value) &&
  value.code === 13009 &&
  ['session_not_found', 'invalid_token'].includes(errorReason(value) ?? '');

/** The details of an API error; empty if its `data` is a text or missing. */
export function errorDetails({ data }: JsonRpcError): JsonRpcErrorDetails {
  return typeof data === 'object' && data !== null ? data : {};
}

/** The reason given in an API error, if it is a text. */
export function errorReason(error: JsonRpcError): string | undefined {
  const { reason } = errorDetails(error);
  return typeof reason === 'string' ? reason : undefined;
}

/**
 * Describes an error for the log. Only code and reason of an API error, as the rest may contain what the user typed.
 */
export function describeError(error: unknown): string {
  return isZolvantError(error) ? `${error.code} ${errorReason(error) ?? ''}`.trim() : String(error);
}
