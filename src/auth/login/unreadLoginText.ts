import { isCredentialsRefusal, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import { getErrorMessageFromDictionary } from '../../errors/errorDictionary';

/** What the exchange says when it refuses a login without having looked at it, as in maintenance; else nothing. */
export const unreadLoginText = (error: unknown): string | undefined =>
  isZolvantError(error) && !isCredentialsRefusal(error) ? getErrorMessageFromDictionary(error) : undefined;
