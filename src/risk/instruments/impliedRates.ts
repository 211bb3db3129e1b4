import type { AnalyticsMarketData } from '../records';
import { getExpiryTimestampFromInstrumentString, getOptionInstrumentProperties } from './instrumentNames';

const DAY = 24 * 60 * 60 * 1000;
const YEAR = 365 * DAY;

/** Negative when the second time lies before the first. */
export const getTimeInYearsBetweenDates = (from: number, to: number): number => (to - from) / YEAR;

export const offsetTimestampByDays = (time: number, days: number): number => time + days * DAY;

/** The yearly rate, continuously compounded, that leads from the spot to the forward price. */
export const calculateImpliedInterestRate = (from: number, to: number, spot: number, forward: number): number =>
  Math.log(forward / spot) / getTimeInYearsBetweenDates(from, to);

/** The rate `r` that the market implies now, and the years `t` that are left at the evaluation time, at least 0. */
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

/** The price for delivery in `t` years. At the expiry itself, where the rate has no meaning, it is the spot price. */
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
