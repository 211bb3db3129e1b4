const SUFFIXES = ['', 'K', 'M', 'B', 'T'];
const LAST_LEVEL = SUFFIXES.length - 1;

/** A number's text without trailing zeros after the point, and without a final point. */
export const getNumberWithoutTrailingZeroes = (text: string): string =>
  text.includes('.') ? text.replace(/\.?0*$/, '') : text;

/** A short text such as 1.23M. `level` is how often the value has been divided by 1000; `trim` drops trailing zeros. */
export function formatEquity(value: number, level = 0, decimals = 2, trim = false): string {
  if (value < 0.001) return '<0.001';
  if (value < 0.01) return '<0.01';
  if (value >= 1000 && level < LAST_LEVEL) return formatEquity(value / 1000, level + 1, decimals, trim);
  const text = value.toFixed(decimals);
  return `${trim ? getNumberWithoutTrailingZeroes(text) : text}${SUFFIXES[level] ?? ''}`;
}
