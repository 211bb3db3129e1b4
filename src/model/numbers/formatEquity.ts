const SUFFIXES = ['', 'K', 'M', 'B', 'T'];
const LAST_LEVEL = SUFFIXES.length - 1;

/** Removes trailing zeros after the decimal point, and the point itself if nothing is left after it. */
export const getNumberWithoutTrailingZeroes = (text: string): string =>
  text.includes('.') ? text.replace(/\.?0*$/, '') : text;

/** Short format, such as 1.23M. `level` counts the divisions by 1000 so far; `trim` removes trailing zeros. */
export function formatEquity(value: number, level = 0, decimals = 2, trim = false): string {
  if (value < 0.001) return '<0.001';
  if (value < 0.01) return '<0.01';
  if (value >= 1000 && level < LAST_LEVEL) return formatEquity(value / 1000, level + 1, decimals, trim);
  const text = value.toFixed(decimals);
  return `${trim ? getNumberWithoutTrailingZeroes(text) : text}${SUFFIXES[level] ?? ''}`;
}
