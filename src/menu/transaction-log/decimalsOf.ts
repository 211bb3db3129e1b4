import { countDecimals } from '../../model/numbers/decimalArithmetic';

/**
 * The instrument's usual decimals, or more if the value needs them: old trades may be finer than today's tick sizes.
 */
export const decimalsOf = (value: number | null | undefined, usualDecimals: number): number =>
  Math.max(usualDecimals, countDecimals(value));
