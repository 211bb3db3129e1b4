import { Decimal } from './Decimal.ts';

type Operand = number | null | undefined;

// Decimal arithmetic on numbers: 0.1 + 0.2 is 0.3. Missing operands count as 0.

export const floatAdd = (a: Operand, b: Operand): number => new Decimal(a ?? 0).plus(b ?? 0).toNumber();

export const floatSubs = (a: Operand, b: Operand): number => new Decimal(a ?? 0).minus(b ?? 0).toNumber();

export const floatMultiply = (a: Operand, b: Operand): number => new Decimal(a ?? 0).times(b ?? 0).toNumber();

export const floatDivide = (a: Operand, b: Operand): number => new Decimal(a ?? 0).dividedBy(b ?? 0).toNumber();

/** The remainder has the sign of the dividend. */
export const floatModulo = (a: Operand, b: Operand): number => new Decimal(a ?? 0).modulo(b ?? 0).toNumber();

export const countDecimals = (value: Operand): number => new Decimal(value ?? 0).decimalPlaces() ?? 0;

/** All decimals of a number, never as "1e-7" and without thousands separators. */
export const toPlainText = (value: number | string): string => new Decimal(value).toFixed();

/** Formats with exactly `digits` decimals and no thousands separators. Rounds halves away from zero. */
export const toFixedAndRound = (value: number, digits: number): string =>
  dropSignOfZero(new Decimal(value).toFixed(digits));

/** Removes the minus of a value that was rounded to 0: "-0.00" becomes "0.00", "$ -0.00" becomes "$0.00". */
export const dropSignOfZero = (text: string): string => text.replace(/ ?-(?=[0.]+$)/, '');
