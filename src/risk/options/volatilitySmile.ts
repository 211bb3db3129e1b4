import { ImpliedVolatilityType } from '../enums';
import { getOptionInstrumentStrike } from '../instruments/instrumentNames';
import type { MarketDataByName } from '../records';
import { type BookEntry, calculateMoneyness, getOrderBookMoneynessMap } from './volatilityBook';

const SPREAD = 0.1;

const limitShare = (share: number) => 1 + SPREAD * Math.min(2, Math.max(share, 0.5));

/** Interpolates the variance linearly over moneyness, with a minimum of 0. */
export function interpolateIVBetweenStrikes(a: BookEntry, b: BookEntry, moneyness: number): number {
  const share = (moneyness - a.moneyness) / (b.moneyness - a.moneyness);
  return Math.sqrt(Math.max(0, a.markIV ** 2 + share * (b.markIV ** 2 - a.markIV ** 2)));
}

/** Extrapolates beyond the outermost strike, limited to a range around its volatility. */
export function getExtrapolatedIVStrikeData(near: BookEntry, next: BookEntry, moneyness: number): number {
  const ceiling = near.markIV * limitShare(moneyness);
  const floor = near.markIV * (2 - limitShare(moneyness - near.moneyness));
  return Math.max(floor, Math.min(ceiling, interpolateIVBetweenStrikes(next, near, moneyness)));
}

/** At each price, the volatility that the current smile has for the strike's moneyness. */
export function buildIVCurveForPositionInterpolate2(
  domain: readonly number[],
  book: readonly BookEntry[],
  strike: number,
  years: number,
): number[] {
  return domain.map((price) => {
    const moneyness = calculateMoneyness(price, strike, years);
    const above = book.findIndex((entry) => entry.moneyness <= moneyness);
    // If moneyness is below all entries, `above` is -1, and `at` returns the last two
    const [near, next] = above === 0 ? [book[0], book[1]] : [book.at(above), book.at(above - 1)];
    if (!near || !next) return Number.NaN;
    const isOutside = above <= 0;
    return isOutside
      ? getExtrapolatedIVStrikeData(near, next, moneyness)
      : interpolateIVBetweenStrikes(near, next, moneyness);
  });
}

/** Volatility of an option at each price of the domain, as a fraction. */
export function calculateVolatilitySmileForDomain(
  domain: readonly number[],
  marketData: MarketDataByName,
  { instrument }: { instrument: string },
  mode: ImpliedVolatilityType,
  yearsToExpiry: number,
  minimumYears: number,
): number[] {
  const ownVolatility = (marketData[instrument]?.volatility ?? Number.NaN) / 100;
  const years = Math.max(yearsToExpiry, minimumYears);
  const isFlat = mode === ImpliedVolatilityType.STICKY_STRIKE || domain.length === 1;
  const book = isFlat ? [] : getOrderBookMoneynessMap(marketData, instrument, years);
  // A curve needs at least two strikes
  if (book.length < 2) return domain.map(() => ownVolatility);
  return buildIVCurveForPositionInterpolate2(domain, book, getOptionInstrumentStrike(instrument), years);
}
