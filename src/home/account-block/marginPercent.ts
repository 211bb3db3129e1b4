import { floatDivide } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';

/** A margin's share of what stands behind it, in percent with two decimals. With nothing behind it there is no limit. */
export function marginPercent(margin = 0, base = 0): number {
  if (base === 0) return margin > 0 ? Number.POSITIVE_INFINITY : 0;
  return roundWithStepBase(floatDivide(100 * margin, base), 0.01);
}
