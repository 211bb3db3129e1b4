import { formatNumber } from '../../model/numbers/formatNumber';

/** "-" while it is unknown. */
export const formatMargin = (instrumentName: string, margin: number | undefined): string =>
  margin === undefined ? '-' : formatNumber(margin, /USDC|SOL/.test(instrumentName) ? 2 : 4);
