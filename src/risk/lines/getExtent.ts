/** The lowest and highest number, ignoring NaN. Without any numbers, `min` is greater than `max`. */
export function getExtent(values: readonly number[]): { min: number; max: number } {
  let [min, max]: [number, number] = [Number.MAX_SAFE_INTEGER, Number.MIN_SAFE_INTEGER];
  for (const value of values) {
    if (value < min) min = value;
    if (value > max) max = value;
  }
  return { min, max };
}
