import { Decimal } from '../../../model/numbers/Decimal';

/** Writes a value with all of its decimals; JavaScript would write small numbers with an exponent. */
export const toPlainText = (value: string | number | null | undefined): string =>
  typeof value === 'number' ? new Decimal(value).toFixed() : (value ?? '');
