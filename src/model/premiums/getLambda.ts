import { floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';

type Figures = {
  delta: number | undefined;
  markPrice: number | undefined;
  /** Only for linear options */
  underlyingPrice?: number;
  tickSize: number;
};

/** An option's leverage: the change of its price in percent if the underlying moves by 1 %. Null while unknown. */
export function getLambda({ delta, markPrice, underlyingPrice, tickSize }: Figures): number | null {
  const divisor = markPrice || tickSize;
  if (delta === undefined || !divisor) return null;
  const dividend = underlyingPrice ? floatMultiply(underlyingPrice, delta) : floatSubs(delta, markPrice);
  return floatDivide(dividend, divisor);
}
