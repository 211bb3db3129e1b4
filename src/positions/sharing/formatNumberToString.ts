import { formatSigned } from '../../model/numbers/formatNumber';

/** A number with exactly so many decimals; `plus` puts "+" before what isn't negative. */
export const formatNumberToString = (value: number, decimals: number, prefix?: string, plus?: boolean): string =>
  formatSigned(value, decimals, prefix, plus).trimStart();
