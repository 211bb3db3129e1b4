import { formatSigned } from '../../model/numbers/formatNumber';

/** A number with exactly that many decimals; `plus` adds a "+" unless it is negative. */
export const formatNumberToString = (value: number, decimals: number, prefix?: string, plus?: boolean): string =>
  formatSigned(value, decimals, prefix, plus).trimStart();
