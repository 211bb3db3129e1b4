import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../model/numbers/formatNumber';

/** At least that many decimals, and all that the figure has: an order shows what goes out. */
export const formatFigure = (figure: number, decimals: number): string =>
  formatNumber(figure, Math.max(decimals, countDecimals(figure)));
