import type { Direction } from '../../api-client/types/instruments.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide, floatMultiply, floatSubs } from '../numbers/decimalArithmetic.ts';

/** A hedge may exceed the hedged delta by this factor without a fee. */
const TOLERANCE = 1.05;

type Hedged = {
  /** The structure's legs. */
  instrumentNames: readonly string[];
  hedgeAmount?: number;
  hedgeDirection?: Direction;
  hedgeLegInstrumentName?: string;
  hedgeIndexPrice?: number;
  /** The structure's delta, in its coin. */
  delta?: number;
};

/** The part of the hedge that exceeds the delta, and is charged the fee. `hedgeDelta` is in the hedge's unit. */
function calculateFeeOverrideAmount(amount: number, direction: Direction, hedgeDelta: number): number {
  const addsToExposure = (direction === 'buy') === hedgeDelta > 0;
  if (addsToExposure) return amount;
  return Math.max(0, floatSubs(amount, Math.min(amount, floatMultiply(TOLERANCE, Math.abs(hedgeDelta)))));
}

/** Rounds a fraction to tens of percent; undefined if that is 0. */
function formatFeeDiscount(fraction: number): string | undefined {
  const percent = Math.round(floatMultiply(fraction, 10)) * 10;
  return percent > 0 ? `${percent}%` : undefined;
}

/** Discount on the hedge's fee, such as "50%"; undefined for none, or while figures are missing. */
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
