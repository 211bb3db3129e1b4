import { toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { formatEquity } from '../../../model/numbers/formatEquity';
import { getDollarPrice } from '../../../model/numbers/formatNumber';

type SidePrice = {
  /** In the option's own price currency */
  price: number | undefined;
  /** If given, prices are shown in dollars; 0 while unknown */
  indexPrice?: number;
  decimals: number;
  isLinear: boolean;
};

/** The text of a best bid or ask. */
export function formatSidePrice({ price, indexPrice, decimals, isLinear }: SidePrice): string {
  const isInDollars = indexPrice !== undefined;
  const value = price && isInDollars ? indexPrice && getDollarPrice(indexPrice, price) : price;
  if (!value) return '-';
  const digits = isInDollars ? 1 : decimals;
  const text = value >= 10000 && !isLinear ? formatEquity(value, 0, digits) : toFixedAndRound(value, digits);
  return isInDollars ? `$${text}` : text;
}
