import { Decimal } from '../../model/numbers/Decimal';

/** NaN for a text that is empty or unfinished: "", "-" and ".". */
export const readNumber = (text: string): number => (text ? Number(text) : Number.NaN);

/** As it is typed, without "e" and without "," between thousands. Nothing for a number that isn't there. */
export const writeNumber = (value: number | null | undefined): string =>
  Number.isFinite(value) ? new Decimal(value as number).toFixed() : '';

/** Digits beyond what a number holds would show in the field and be lost in the order. */
export function isNumberText(text: string): boolean {
  if (!/^-?\d*\.?\d*$/.test(text)) return false;
  const number = readNumber(text);
  return Number.isNaN(number) || new Decimal(number).eq(text);
}
