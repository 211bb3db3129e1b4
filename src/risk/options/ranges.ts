import { range as numbersBelow } from 'd3-array';

/** Numbers as they are, or those from `start` up to `end`, which belongs to them. */
export type Range = readonly number[] | Readonly<{ start: number; end: number; step: number }>;

const isList = (range: Range): range is readonly number[] => Array.isArray(range);

/** Whether an axis can run over the range: one number from a start to the same end makes none. */
export const isValidRange = (range: Range): boolean =>
  isList(range) ? range.length > 0 : range.step !== 0 && range.start !== range.end;

/** Fails for steps that never reach the end. */
export function getRangeNumbers(range: Range): readonly number[] {
  if (isList(range)) return range;
  const { start, end, step } = range;
  if (!(step > 0 && start <= end)) throw new Error('Range is not valid');
  // The end counts even where rounding puts the last number a little above it
  return numbersBelow(start, end + step / 1e6, step);
}
