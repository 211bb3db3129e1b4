import { Decimal } from '../model/numbers/Decimal';
import { isNumberText, writeNumber } from '../trading/orders/numberText';

// What a field holds that asks how much money is to move: digits and one point, so that it is sent as it is shown.

/** All of a sum, without the part that is too small to be sent. */
export const writeAll = (sum: number, decimals: number): string =>
  new Decimal(sum).toFixed(decimals, Decimal.ROUND_DOWN);

/** The field's next text after `entry`, which no sum above `most` passes. Null for what it doesn't take. */
export function readAmount(entry: string, { decimals, most }: { decimals: number; most?: number }): string | null {
  if (!/^\d*\.?\d*$/.test(entry) || !isNumberText(entry)) return null;
  const [, fraction = ''] = entry.split('.');
  const amount = new Decimal(entry);
  if (fraction.length > decimals && !amount.isInteger()) return null;
  return most !== undefined && amount.gt(most) ? writeAll(most, decimals) : entry;
}

/** What the field shows once nobody types any more: "0.50" becomes "0.5". */
export const tidyAmount = (text: string): string => writeNumber(Number(text) || 0);
