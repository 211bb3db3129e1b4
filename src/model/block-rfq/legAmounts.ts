import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';

type WithAmount = { amount?: number };

/** The amount of an RFQ with these legs: their greatest common divisor. Undefined without legs. */
export const getTotalAmount = (legs: readonly WithAmount[]): number | undefined =>
  findGCD(legs.map(({ amount }) => amount));

/** Adds each leg's ratio to `getTotalAmount`. */
export function getLegsWithRatio<Leg extends WithAmount>(legs: readonly Leg[]): (Leg & { ratio: number })[] {
  const total = getTotalAmount(legs);
  return legs.map((leg) => ({ ...leg, ratio: floatDivide(leg.amount, total) }));
}

/** Whether the legs are from an RFQ that was sent. Legs of one that is being built have amounts instead of ratios. */
export const areAllLegsWithRatio = <Leg extends { instrument_name: string; direction: Direction; ratio?: number }>(
  legs: readonly Leg[],
): legs is (Leg & { ratio: number })[] => legs.every(({ ratio }) => ratio !== undefined);

function haveTheSame(legs: readonly { instrument_name: string }[], part: 'base_currency' | 'quote_currency'): boolean {
  const currencies = legs.map(({ instrument_name }) => ZolvantTypes.splitInstrument(instrument_name)?.[part]);
  return new Set(currencies).size <= 1;
}

export const areBaseCurrenciesTheSame = (legs: readonly { instrument_name: string }[]): boolean =>
  haveTheSame(legs, 'base_currency');

export const areQuoteCurrenciesTheSame = (legs: readonly { instrument_name: string }[]): boolean =>
  haveTheSame(legs, 'quote_currency');
