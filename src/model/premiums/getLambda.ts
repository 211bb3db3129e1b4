import { floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';

type Figures = {
  delta: number | undefined;
  markPrice: number | undefined;
  /** Of linear options only */
  underlyingPrice?: number;
  tickSize: number;
};

/** An option's leverage: by how many percent its value moves with the underlying's 1 %. Null while it isn't known. */
export function getLambda({ delta, markPrice, underlyingPrice, tickSize }: Figures): number | null {
  const divisor = markPrice || tickSize;
  if (delta === undefined || !divisor) return null;
  const dividend = underlyingPrice ? floatMultiply(underlyingPrice, delta) : floatSubs(delta, markPrice);
  return floatDivide(dividend, divisor);
}
