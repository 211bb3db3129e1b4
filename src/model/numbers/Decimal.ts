import { BigNumber } from 'bignumber.js';

/**
 * The decimal type of all number functions. Invalid values become NaN instead of an error. Quotients have enough
 * decimals to convert to the nearest double.
 */
export const Decimal = BigNumber.clone({
  DECIMAL_PLACES: 60,
  ROUNDING_MODE: BigNumber.ROUND_HALF_UP,
  STRICT: false,
});
