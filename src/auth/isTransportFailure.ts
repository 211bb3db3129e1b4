import { isNoAnswerError, isNotSentError, isZolvantError } from '../api-client/connection/apiErrors';
import { isNetworkFailure } from '../platform/network/isNetworkFailure';

/** Whether a request was lost on its way, so that the exchange said nothing about its contents. */
export function isTransportFailure(error: unknown): boolean {
  if (isNoAnswerError(error) || isNotSentError(error)) return true;
  return (isZolvantError(error) || error instanceof Error) && isNetworkFailure(error);
}
