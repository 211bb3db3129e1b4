import type { AnalyticsMarketData } from '../records';
import { getExpiryTimestampFromInstrumentString, getOptionInstrumentProperties } from './instrumentNames';

const DAY = 24 * 60 * 60 * 1000;
const YEAR = 365 * DAY;

/** Negative if `to` is before `from`. */
export const getTimeInYearsBetweenDates = (from: number, to: number): number => (to - from) / YEAR;

export const offsetTimestampByDays = (time: number, days: number): number => time + days * DAY;

/** The continuously compounded annual rate implied by the spot and the forward price. */
export const calculateImpliedInterestRate = (from: number, to: number, spot: number, forward: number): number =>
  Math.log(forward / spot) / getTimeInYearsBetweenDates(from, to);

/** The implied rate `r` now, and the years to expiry `t` at the evaluation time, which are never negative. */
export const getPositionTimeToExpiryandImpliedR = (
  now: number,
  evaluationTime: number,
  expiry: number,
  indexPrice: number,
  price: number,
) => ({
  r: calculateImpliedInterestRate(now, expiry, indexPrice, price),
  t: Math.max(0, getTimeInYearsBetweenDates(evaluationTime, expiry)),
});

/** The forward price for delivery in `t` years. At expiry, where `r` is undefined, it is the spot price. */
export const getForwardPrice = (spot: number, r: number, t: number): number => (t > 0 ? spot * Math.exp(r * t) : spot);

export function getOptionProperties(
  { indexPrice, underlyingPrice }: AnalyticsMarketData,
  now: number,
  evaluationTime: number,
  name: string,
) {
  const expiry = getExpiryTimestampFromInstrumentString(name);
  const { r, t } = getPositionTimeToExpiryandImpliedR(now, evaluationTime, expiry, indexPrice, underlyingPrice);
  return { ...getOptionInstrumentProperties(name), timeToExpiry: t, r };
}
