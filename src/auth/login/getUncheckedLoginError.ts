import { isCredentialsRefusal, isZolvantError } from '../../api-client/connection/apiErrors';
import { getErrorMessageFromDictionary } from '../../errors/errorDictionary';

/** The message for a login that the exchange refused without checking it, as in maintenance. Undefined for others. */
export const getUncheckedLoginError = (error: unknown): string | undefined =>
  isZolvantError(error) && !isCredentialsRefusal(error) ? getErrorMessageFromDictionary(error) : undefined;
