import { errorDetails, isZolvantError } from '../../../api-client/connection/apiErrors.ts';

const INVALID_PARAMS = -32602;

/** Whether the exchange doesn't take the address: the account's own, for one. */
export const isForbiddenEmailError = (error: unknown): boolean =>
  isZolvantError(error) && error.code === INVALID_PARAMS && errorDetails(error).param === 'email';
