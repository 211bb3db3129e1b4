import { isNoAnswerError, isNotSentError, isZolvantError } from '../api-client/connection/apiErrors.ts';
import { isNetworkFailure } from '../platform/network/isNetworkFailure';

/** Whether a request failed on its way, so that the exchange said nothing about what it held. */
export function isTransportFailure(error: unknown): boolean {
  if (isNoAnswerError(error) || isNotSentError(error)) return true;
  return (isZolvantError(error) || error instanceof Error) && isNetworkFailure(error);
}
