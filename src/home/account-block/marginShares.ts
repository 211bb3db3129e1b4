import { floatDivide } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../model/numbers/roundWithStepBase';

/** In percent, with two decimals. */
export type MarginShares = { initialMargin: number; maintenanceMargin: number };

/** The margins in percent of `base`. Infinite if there is a margin but no base. */
export function marginShares({ initial = 0, maintenance = 0, base = 0 }): MarginShares {
  const share = (margin: number) => {
    if (base === 0) return margin > 0 ? Number.POSITIVE_INFINITY : 0;
    return roundWithStepBase(floatDivide(100 * margin, base), 0.01);
  };
  return { initialMargin: share(initial), maintenanceMargin: share(maintenance) };
}
