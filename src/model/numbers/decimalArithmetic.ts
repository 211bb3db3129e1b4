import { Decimal } from './Decimal.ts';
import { dropSignOfZero } from './dropSignOfZero.ts';

type Operand = number | null | undefined;

// Results are the doubles nearest to the decimal results of the operands as they are written: 0.1 + 0.2 is 0.3.
// An absent operand counts as 0.

export const floatAdd = (a: Operand, b: Operand): number => new Decimal(a ?? 0).plus(b ?? 0).toNumber();

export const floatSubs = (a: Operand, b: Operand): number => new Decimal(a ?? 0).minus(b ?? 0).toNumber();

export const floatMultiply = (a: Operand, b: Operand): number => new Decimal(a ?? 0).times(b ?? 0).toNumber();

export const floatDivide = (a: Operand, b: Operand): number => new Decimal(a ?? 0).dividedBy(b ?? 0).toNumber();

/** The remainder takes the sign of the dividend. */
export const floatModulo = (a: Operand, b: Operand): number => new Decimal(a ?? 0).modulo(b ?? 0).toNumber();

export const countDecimals = (value: Operand): number => new Decimal(value ?? 0).decimalPlaces() ?? 0;

/** Decimal text with exactly `digits` decimals and no grouping; halves go away from zero. */
export const toFixedAndRound = (value: number, digits: number): string =>
  dropSignOfZero(new Decimal(value).toFixed(digits));
