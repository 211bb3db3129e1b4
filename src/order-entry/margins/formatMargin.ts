import { formatNonZero } from '../../model/numbers/formatNumber';

/** "-" while it is unknown. */
export const formatMargin = (instrumentName: string, margin: number | undefined): string =>
  margin === undefined ? '-' : formatNonZero(margin, /USDC|SOL/.test(instrumentName) ? 2 : 4);
