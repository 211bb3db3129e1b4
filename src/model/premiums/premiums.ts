import { exchangeNow } from '../../api-client/client/exchangeClock.ts';
import type { TickerRecord } from '../../api-client/types/instruments.ts';
import { getComboLegsFromInstrumentName, getSortedLegs } from '../combos/comboNames.ts';
import { getTimestampFromExpiryString } from '../instruments/expiryCodes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { formatSigned } from '../numbers/formatNumber.ts';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const MINUTES_IN_YEAR = (() => {
  const now = new Date();
  return Math.trunc((new Date(now).setUTCFullYear(now.getUTCFullYear() + 1) - now.getTime()) / MINUTE);
})();

/** Figures are null if they don't apply to the instrument or aren't known yet. */
export type Premiums = {
  /** Percent per year */
  annualizedPremium: number | null;
  /** In dollars */
  premium: number | null;
  premiumPercent: number | null;
};

const NO_PREMIUMS: Premiums = { annualizedPremium: null, premium: null, premiumPercent: null };

const wholeMinutes = (from: number, to: number) => Math.trunc((to - from) / MINUTE);

/** Deviation of the mid price from the index, in percent; null if a side of the book is empty. */
export function getDeviation(
  askPrice: number | undefined,
  bidPrice: number | undefined,
  indexPrice: number | undefined,
): string | null {
  if (!askPrice || !bidPrice || !indexPrice) return null;
  return formatSigned(((askPrice + bidPrice) / 2 / indexPrice - 1) * 100, 1);
}

export const getPremium = (markPrice: number, indexPrice: number): number => markPrice - indexPrice;

/** In percent per year. The sign is reversed after the expiry. */
export const getAnnualizedPremium = (price: number, referencePrice: number, expirationTimestamp: number): number =>
  (price / referencePrice - 1) * (MINUTES_IN_YEAR / wholeMinutes(exchangeNow(), expirationTimestamp)) * 100;

/** Hides extreme values on the last day before the expiry, when annualizing exaggerates any premium. */
export const shouldShowAnnualizedPremium = (annualizedPremium: number, expirationTimestamp: number): boolean =>
  exchangeNow() < expirationTimestamp - DAY || Math.abs(annualizedPremium) < 200;

/** Whether to leave out the premium instead of showing it as unknown: on the last day, if it is missing or extreme. */
export const isPremiumHidden = (annualizedPremium: number | null, expirationTimestamp: number | undefined): boolean =>
  Boolean(expirationTimestamp) &&
  !shouldShowAnnualizedPremium(annualizedPremium ?? Number.POSITIVE_INFINITY, expirationTimestamp ?? 0);

function getSpreadPremiums(spread: TickerRecord, nearMark: number, expirationTimestamp: number): Premiums {
  // Spreads can have prices of 0 or below, so only the amounts tell whether a side is empty
  if (!spread.best_bid_amount || !spread.best_ask_amount) return NO_PREMIUMS;
  if (!nearMark) return NO_PREMIUMS;

  const { long, short } = getSortedLegs(getComboLegsFromInstrumentName(spread.instrument_name) ?? []);
  const expiryOf = (leg: string) =>
    ZolvantTypes.isPerpetualInstrument(leg)
      ? exchangeNow()
      : getTimestampFromExpiryString(ZolvantTypes.splitInstrument(leg)?.expiration ?? '');
  const minutesBetween = Math.abs(wholeMinutes(expiryOf(short), expiryOf(long)));

  const premiumPercent = ((spread.best_bid_price + spread.best_ask_price) / 2 / nearMark) * 100;
  const annualized = premiumPercent * (MINUTES_IN_YEAR / minutesBetween);
  return { ...NO_PREMIUMS, premiumPercent, annualizedPremium: nullIfExtreme(annualized, expirationTimestamp) };
}

const nullIfExtreme = (annualized: number, expirationTimestamp: number): number | null =>
  Number.isFinite(annualized) && shouldShowAnnualizedPremium(annualized, expirationTimestamp) ? annualized : null;

/** `nearLegTicker` is the ticker of a future spread's sold leg, and not needed for other instruments. */
export function getPremiums(ticker: TickerRecord | undefined, nearLegTicker?: TickerRecord): Premiums {
  const instrument = ZolvantTypes.getInstrumentData(ticker?.instrument_name);
  if (!ticker || !instrument || instrument.isSpot || instrument.isOption || instrument.isOptionCombo) {
    return NO_PREMIUMS;
  }
  const { expiration_timestamp: expiration } = instrument;
  if (instrument.isFutureCombo) {
    return nearLegTicker ? getSpreadPremiums(ticker, nearLegTicker.mark_price, expiration) : NO_PREMIUMS;
  }
  const { mark_price: mark, index_price: index } = ticker;
  if (!mark || !index) return NO_PREMIUMS;
  const premium = getPremium(mark, index);
  return {
    annualizedPremium: instrument.isPerpetual
      ? null
      : nullIfExtreme(getAnnualizedPremium(mark, index, expiration), expiration),
    premium,
    premiumPercent: (premium / index) * 100,
  };
}
