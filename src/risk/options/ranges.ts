import { range as numbersBelow } from 'd3-array';

/** A list of numbers, or the numbers from `start` to `end` inclusive. */
export type Range = readonly number[] | Readonly<{ start: number; end: number; step: number }>;

const isList = (range: Range): range is readonly number[] => Array.isArray(range);

/** Whether the range can be an axis. A list needs one number, but `start` and `end` must differ. */
export const isValidRange = (range: Range): boolean =>
  isList(range) ? range.length > 0 : range.step !== 0 && range.start !== range.end;

/** Throws if the steps never reach the end. */
export function getRangeNumbers(range: Range): readonly number[] {
  if (isList(range)) return range;
  const { start, end, step } = range;
  if (!(step > 0 && start <= end)) throw new Error('Range is not valid');
  // Includes the end even if rounding puts the last number slightly above it
  return numbersBelow(start, end + step / 1e6, step);
}
