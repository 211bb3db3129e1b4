import { getNumberWithoutTrailingZeroes } from '../../model/numbers/formatEquity';

const SUFFIXES = ['', 'K', 'M', 'B', 'T'];

/** How many decimals a label has, from which value on. */
const DECIMALS: [from: number, decimals: number][] = [
  [1000, 0],
  [100, 1],
  [0.1, 2],
  [0.01, 3],
  [0.001, 4],
  [0, 5],
];

/** A short text for a price: 62.5K, 250.0, 0.0050. `level` counts how often it was divided by 1000. */
export function formatComboXAxisLabels(value: number, level = 0): string {
  if (value < 0.00001) return '0';
  if (value >= 10_000 && level < SUFFIXES.length - 1) return formatComboXAxisLabels(value / 1000, level + 1);
  const decimals = DECIMALS.find(([from]) => value >= from)?.[1];
  const text = value.toFixed(decimals);
  return level === 0 ? text : getNumberWithoutTrailingZeroes(text) + SUFFIXES[level];
}
