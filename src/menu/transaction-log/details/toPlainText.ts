import { Decimal } from '../../../model/numbers/Decimal.ts';

/** A value with all of its decimals; small numbers would turn into powers of ten by themselves. */
export const toPlainText = (value: string | number | null | undefined): string =>
  typeof value === 'number' ? new Decimal(value).toFixed() : (value ?? '');
