import { Decimal } from '../model/numbers/Decimal';
import { isNumberText, writeNumber } from '../trading/orders/numberText';

// The text of an amount field: digits and one decimal point, so that the amount sent is the amount shown.

/** The whole of `sum` as text, rounded down to what can be sent. */
export const formatMaxAmount = (sum: number, decimals: number): string =>
  new Decimal(sum).toFixed(decimals, Decimal.ROUND_DOWN);

type Options = { decimals: number; max?: number; isPasted?: boolean };

/**
 * The field's text after the user typed `entry`, capped at `max`. Null if `entry` is not accepted, as with a pasted one
 * above `max`: "1,125" may stand for 1.125, and must not become the whole balance.
 */
export function readAmount(entry: string, { decimals, max, isPasted }: Options): string | null {
  if (!/^\d*\.?\d*$/.test(entry) || !isNumberText(entry)) return null;
  const [, fraction = ''] = entry.split('.');
  const amount = new Decimal(entry);
  if (fraction.length > decimals && !amount.isInteger()) return null;
  // An empty field is no number
  if (max === undefined || !amount.gt(max)) return entry;
  return isPasted ? null : formatMaxAmount(max, decimals);
}

/** The field's text once it loses the focus: "0.50" becomes "0.5". */
export const tidyAmount = (text: string): string => writeNumber(Number(text) || 0);
