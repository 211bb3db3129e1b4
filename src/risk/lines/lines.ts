/** Limits infinite values, which charts can't draw. Keeps NaN. */
export const sanitizeNumber = (value: number): number =>
  Number.isNaN(value) ? value : Math.min(Number.MAX_SAFE_INTEGER, Math.max(Number.MIN_SAFE_INTEGER, value));

/** Adds the values of two lists. The result has the length of the first; missing values of the second give NaN. */
export const sumTwoArrays = (a: readonly number[], b: readonly number[]): number[] =>
  a.map((value, index) => value + (b[index] ?? Number.NaN));

/** Like `sumTwoArrays`, but returns the second line if the first is empty. */
export const sumLines = (a: readonly number[], b: readonly number[]): readonly number[] =>
  a.length === 0 ? b : sumTwoArrays(a, b);

export const mergeGraphLines = ({ values }: { values: readonly number[] }, offsets: readonly number[]) => ({
  values: sumTwoArrays(offsets, values),
});
