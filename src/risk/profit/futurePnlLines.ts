/*
 * Turns a list of index prices into today and expiry profit lines for futures: dated inverse,
 * perpetual inverse and linear. Each function picks the entry price, derives the future's price
 * from the index price and leaves the profit formula to the point functions. They differ in the
 * premium over the index: perpetuals keep it, while dated contracts lose it by expiry.
 */
import type { CurrencyType } from '../enums';
import { sanitizeNumber } from '../lines/lines';
import type { AnalyticsMarketData } from '../records';
import {
  calculateFuturePointsForIndexX,
  calculateInverseFuturePoint,
  calculateLinearFuturePoint,
  type FuturePoints,
} from './futurePoints';
import type { InstrumentPnlLines, PnlLines, ReducedPosition } from './PnlLines';

const toLines = (points: readonly FuturePoints[]): PnlLines => ({
  todayLine: points.map(({ todayPt }) => todayPt),
  expireLine: points.map(({ expirePt }) => expirePt),
});

/** Profits of a dated inverse future. */
export function getFuturePnlForDomain(
  domain: readonly number[],
  type: CurrencyType,
  r: number,
  t: number,
  { amount, averagePrice }: ReducedPosition,
  isFromMarkPrice: boolean,
  markPrice: number,
): InstrumentPnlLines {
  // From the mark price, the line shows only the change from now on, and the average entry price
  // plays no part.
  const entryPrice = isFromMarkPrice ? markPrice : averagePrice;
  const points = domain.map((price) => calculateFuturePointsForIndexX(type, price, r, t, entryPrice, amount));
  return { ...toLines(points), volatilitySmile: [] };
}

/** Profits of an inverse perpetual, which keeps its current premium over the index. */
export function getPerpPnlOverDomain(
  domain: readonly number[],
  type: CurrencyType,
  { amount, averagePrice }: ReducedPosition,
  { indexPrice, markPrice }: AnalyticsMarketData,
  isFromMarkPrice: boolean,
): InstrumentPnlLines {
  const entryPrice = isFromMarkPrice ? markPrice : averagePrice;
  // Scales the index price by the current premium: with an index of 50000 and a mark of 55000,
  // 100000 becomes 110000. The point function can return an infinite loss in coins at a price of
  // 0, so the result is sanitized here.
  const line = domain.map((price) =>
    sanitizeNumber(calculateInverseFuturePoint(type, entryPrice, (price * markPrice) / indexPrice, amount)),
  );
  // Both lines are the same array, because a perpetual has no expiry to converge to. Changing one
  // in place would change the other.
  return { todayLine: line, expireLine: line, volatilitySmile: [] };
}

/** Profits of a linear future. It keeps its current premium over the index, unless `premiums` are given. */
export function getLinearFuturePnl(
  prices: readonly number[],
  type: CurrencyType,
  { amount, averagePrice }: ReducedPosition,
  { indexPrice, markPrice }: AnalyticsMarketData,
  isFromMarkPrice: boolean,
  linearMultiplier: number,
  premiums = { today: markPrice / indexPrice, atExpiry: markPrice / indexPrice },
): PnlLines {
  const entryPrice = isFromMarkPrice ? markPrice : averagePrice;
  // A linear point has the same profit for today and expiry, so the two lines can differ only
  // through the premium. That is why the points are calculated once per premium and one line is
  // taken from each result.
  const points = (premium: number) =>
    toLines(prices.map((price) => calculateLinearFuturePoint(type, entryPrice, price * premium, amount)));
  // The multiplier applies after the points have been sanitized, so it also scales a value that
  // replaced an infinite one.
  const scaled = (line: readonly number[]) => line.map((point) => point * linearMultiplier);
  return {
    todayLine: scaled(points(premiums.today).todayLine),
    expireLine: scaled(points(premiums.atExpiry).expireLine),
  };
}
