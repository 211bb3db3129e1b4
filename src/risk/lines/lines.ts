/** Keeps infinities out of a line; NaN stays. */
export const sanitizeNumber = (value: number): number =>
  Number.isNaN(value) ? value : Math.min(Number.MAX_SAFE_INTEGER, Math.max(Number.MIN_SAFE_INTEGER, value));

/** As long as the first list. What the second lacks is not known, so the sum isn't either. */
export const sumTwoArrays = (a: readonly number[], b: readonly number[]): number[] =>
  a.map((value, index) => value + (b[index] ?? Number.NaN));

/** An empty first line adds nothing to the second, however long that is. */
export const sumLines = (a: readonly number[], b: readonly number[]): readonly number[] =>
  a.length === 0 ? b : sumTwoArrays(a, b);

export const mergeGraphLines = ({ values }: { values: readonly number[] }, offsets: readonly number[]) => ({
  values: sumTwoArrays(offsets, values),
});
