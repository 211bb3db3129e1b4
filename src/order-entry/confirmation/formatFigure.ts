import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../model/numbers/formatNumber';

/** At least that many decimals, and never rounded: a confirmation shows exactly what will be sent. */
export const formatFigure = (figure: number, decimals: number): string =>
  formatNumber(figure, Math.max(decimals, countDecimals(figure)));
