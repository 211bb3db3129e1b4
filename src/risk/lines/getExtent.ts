/** The lowest and highest number; what isn't known counts for neither. Without any, the lowest lies above the highest. */
export function getExtent(values: readonly number[]): { min: number; max: number } {
  let [min, max]: [number, number] = [Number.MAX_SAFE_INTEGER, Number.MIN_SAFE_INTEGER];
  for (const value of values) {
    if (value < min) min = value;
    if (value > max) max = value;
  }
  return { min, max };
}
