/*
 * Chooses the index prices at which a profit curve is computed, using decimal helpers for the
 * arithmetic.
 */
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../../model/numbers/decimalArithmetic';
import { type AnalyticsPosition, getOptionInstrumentStrike, PositionType } from '../../risk';

/**
 * Must descend, as the first step that fits is taken.
 */
const STEPS = [100, 50, 20, 10, 5, 1, 0.1, 0.01];
const MIN_POINTS = 50;

/** Evenly spaced prices around the index price and the strikes. The upper end is excluded. */
export function getPriceDomain(indexPrice: number, positions: readonly AnalyticsPosition[]): number[] {
  const marks = positions.flatMap(({ instrument, positionType }) =>
    positionType === PositionType.Option
      ? getOptionInstrumentStrike(instrument)
      : [floatMultiply(indexPrice, 0.9), floatMultiply(indexPrice, 1.1)],
  );
  const start = floatMultiply(Math.min(indexPrice, ...marks), 0.9);
  const span = floatSubs(floatMultiply(Math.max(indexPrice, ...marks), 1.1), start);
  // The largest step that gives at least 50 points: a span of 23000 takes 100 and gives 230. Spans
  // under 0.5 fall back to 0.01 with fewer points.
  const step = STEPS.find((candidate) => span >= MIN_POINTS * candidate) ?? 0.01;
  const count = Math.ceil(floatDivide(span, step));
  return Array.from({ length: count }, (_, index) => floatAdd(start, floatMultiply(index, step)));
}
