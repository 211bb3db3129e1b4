import { errorDetails, isZolvantError } from '../../../api-client/connection/apiErrors.ts';

const INVALID_PARAMS = -32602;

/** Whether the exchange refuses this address, for example because it is the account's own. */
export const isForbiddenEmailError = (error: unknown): boolean =>
  isZolvantError(error) && error.code === INVALID_PARAMS && errorDetails(error).param === 'email';
