import { countDecimals } from '../../model/numbers/decimalArithmetic.ts';

/** What was traded long ago can be finer than the steps that the instrument has now, if it still exists. */
export const decimalsOf = (value: number | null | undefined, usualDecimals: number): number =>
  Math.max(usualDecimals, countDecimals(value));
