import { Decimal } from './Decimal.ts';

export type StepRounding = 'nearest' | 'ceiling' | 'floor';

const MODES = {
  nearest: Decimal.ROUND_HALF_UP,
  ceiling: Decimal.ROUND_CEIL,
  floor: Decimal.ROUND_FLOOR,
} as const;

/** The multiple of `step` next to the value; halves go away from zero. A step of 0 or less leaves the value as it is. */
export function roundWithStepBase(value: number, step: number, rounding: StepRounding = 'nearest'): number {
  if (step <= 0) return value;
  const steps = new Decimal(value).dividedBy(step).integerValue(MODES[rounding]);
  // Adding 0 turns a negative zero into 0.
  return steps.times(step).toNumber() + 0;
}

/** As `roundWithStepBase`, then held between the bounds, themselves rounded. A bound of 0 is none. */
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
