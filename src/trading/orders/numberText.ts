import { Decimal } from '../../model/numbers/Decimal';
import { toPlainText } from '../../model/numbers/decimalArithmetic';

/** NaN for a text that is empty or unfinished: "", "-" and ".". */
export const readNumber = (text: string): number => (text ? Number(text) : Number.NaN);

/** A number as a user types it, without exponent and thousands separators. Empty if it is missing or not finite. */
export const writeNumber = (value: number | null | undefined): string =>
  Number.isFinite(value) ? toPlainText(value as number) : '';

/** Whether a field takes the text. Refuses more digits than a number holds, as the order would lose them. */
export function isNumberText(text: string): boolean {
  if (!/^-?\d*\.?\d*$/.test(text)) return false;
  const number = readNumber(text);
  return Number.isNaN(number) || new Decimal(number).eq(text);
}
