import { BigNumber } from 'bignumber.js';

/**
 * The decimal type behind all number functions. It never fails on a value that is no number (that gives NaN), and keeps
 * enough places for a quotient to become the nearest double.
 */
export const Decimal = BigNumber.clone({
  DECIMAL_PLACES: 60,
  ROUNDING_MODE: BigNumber.ROUND_HALF_UP,
  STRICT: false,
});
