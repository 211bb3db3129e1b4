import { Decimal } from './Decimal.ts';

export type StepRounding = 'nearest' | 'ceiling' | 'floor';

const MODES = {
  nearest: Decimal.ROUND_HALF_UP,
  ceiling: Decimal.ROUND_CEIL,
  floor: Decimal.ROUND_FLOOR,
} as const;

/** Rounds to a multiple of `step`, halves away from zero. Returns the value unchanged if `step` is not positive. */
export function roundWithStepBase(value: number, step: number, rounding: StepRounding = 'nearest'): number {
  if (step <= 0) return value;
  const steps = new Decimal(value).dividedBy(step).integerValue(MODES[rounding]);
  // Adding 0 converts -0 to 0
  return steps.times(step).toNumber() + 0;
}

/** Like `roundWithStepBase`, then limited to the bounds, which are rounded, too. A bound of 0 is ignored. */
export function roundWithStepBaseAndBoundaries(
  value: number,
  step: number,
  rounding: StepRounding = 'nearest',
  { min, max }: { min?: number; max?: number } = {},
): number {
  let result = roundWithStepBase(value, step, rounding);
  if (min && result < min) result = roundWithStepBase(min, step, rounding);
  if (max && result > max) result = roundWithStepBase(max, step, rounding);
  return result;
}
