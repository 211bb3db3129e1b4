import { formatNumber, formatWhole } from '../../model/numbers/formatNumber';

/** "-" while it is unknown. The margin of a small order has more decimals than others: it is not 0. */
export function formatMargin(instrumentName: string, margin: number | undefined): string {
  if (margin === undefined) return '-';
  const decimals = /USDC|SOL/.test(instrumentName) ? 2 : 4;
  const isSmall = margin !== 0 && Math.abs(margin) < 10 ** -decimals;
  return isSmall ? formatWhole(margin.toPrecision(2)) : formatNumber(margin, decimals);
}
