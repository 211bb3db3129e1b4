import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';

/** A hedge may be a little larger than the delta that it covers. */
const TOLERANCE = 1.05;

type Hedged = {
  /** Of the structure's legs. */
  instrumentNames: readonly string[];
  hedgeAmount?: number;
  hedgeDirection?: Direction;
  hedgeLegInstrumentName?: string;
  hedgeIndexPrice?: number;
  /** Of the structure, in its coin. */
  delta?: number;
};

/** The part of the hedge that covers no delta, on which the fee stays due. `hedgeDelta` is in the hedge's unit. */
function calculateFeeOverrideAmount(amount: number, direction: Direction, hedgeDelta: number): number {
  const addsToExposure = (direction === 'buy') === hedgeDelta > 0;
  if (addsToExposure) return amount;
  return Math.max(0, floatSubs(amount, Math.min(amount, floatMultiply(TOLERANCE, Math.abs(hedgeDelta)))));
}

/** A fraction as text in whole tens of percent; undefined for less than that. */
function formatFeeDiscount(fraction: number): string | undefined {
  const percent = Math.round(floatMultiply(fraction, 10)) * 10;
  return percent > 0 ? `${percent}%` : undefined;
}

/** How much of the hedge's fee is waived, such as "50%"; undefined for nothing, or while it isn't known. */
export function calculateFeeDiscount({
  instrumentNames,
  hedgeAmount,
  hedgeDirection,
  hedgeLegInstrumentName,
  hedgeIndexPrice,
  delta,
}: Hedged): string | undefined {
  if (!hedgeAmount || !hedgeDirection || !hedgeLegInstrumentName || !hedgeIndexPrice || !delta) return undefined;
  const pairs = new Set(instrumentNames.map((name) => ZolvantTypes.splitInstrument(name)?.currencyPair));
  if (pairs.size > 1) return undefined;
  const isLinear = ZolvantTypes.isLinearInstrument(hedgeLegInstrumentName);
  const hedgeDelta = isLinear ? delta : floatMultiply(delta, hedgeIndexPrice);
  const override = calculateFeeOverrideAmount(hedgeAmount, hedgeDirection, hedgeDelta);
  return formatFeeDiscount(floatSubs(1, floatDivide(override, hedgeAmount)));
}
