import { OptionType, PositionType } from '../enums';
import {
  getInstrumentType,
  getOptionInstrumentProperties,
  isLinearOptionInstrument,
} from '../instruments/instrumentNames';
import type { AnalyticsMarketData, AnalyticsPosition } from '../records';
import { getMarginParams } from './marginParams';

/** In the coin, or in the quote currency of a linear instrument. */
export type PositionSmMargin = { im: number; mm: number; contingency: number };

const NO_MARGIN: PositionSmMargin = { im: 0, mm: 0, contingency: 0 };

const scale = ({ im, mm }: PositionSmMargin, factor: number): PositionSmMargin => ({
  im: im * factor,
  mm: mm * factor,
  contingency: 0,
});

/** Margins of a future with the given size in coins, in the coin. */
function getFutureMargins(name: string, coins: number): PositionSmMargin {
  const { initialMarginStart, maintenanceMarginStart, marginIncrement } = getMarginParams(name);
  const size = Math.abs(coins);
  const increment = marginIncrement * size;
  return scale({ im: initialMarginStart + increment, mm: maintenanceMarginStart + increment, contingency: 0 }, size);
}

const calculateSmMarginsLinearPerpetual = ({ instrument, amount }: AnalyticsPosition, markPrice: number) =>
  scale(getFutureMargins(instrument, amount), markPrice);

/** Margins of a short option on one coin. They and `markPrice` are in the coin. */
function getShortOptionMargins(name: string, markPrice: number, underlyingPrice: number): PositionSmMargin {
  const { strike, optionType } = getOptionInstrumentProperties(name);
  const isCall = optionType === OptionType.CALL;
  const outOfTheMoney = Math.max(0, isCall ? strike - underlyingPrice : underlyingPrice - strike) / underlyingPrice;
  const im = markPrice + Math.max(0.1, 0.15 - outOfTheMoney);
  const mm = markPrice + 0.075 * (isCall ? 1 : Math.max(1, markPrice));
  return { im: isCall ? im : Math.max(im, mm), mm, contingency: 0 };
}

/** Standard margins of a position. */
export function calculatePositionSmMargin(
  position: AnalyticsPosition,
  indexPrice: number,
  { markPrice, underlyingPrice }: AnalyticsMarketData,
): PositionSmMargin {
  const { instrument, amount } = position;
  const type = getInstrumentType(instrument);
  if (type === PositionType.LinearFuture) return calculateSmMarginsLinearPerpetual(position, markPrice);
  if (type === PositionType.Future) return getFutureMargins(instrument, amount / indexPrice);
  if (amount > 0) return NO_MARGIN;
  // Linear options are quoted in their quote currency, so convert their price to coins and the margins back
  const coinPrice = isLinearOptionInstrument(instrument) ? underlyingPrice : 1;
  const margins = getShortOptionMargins(instrument, markPrice / coinPrice, underlyingPrice);
  return scale(margins, Math.abs(amount) * coinPrice);
}

export const calculateMarginsForPosition = (
  position: AnalyticsPosition,
  indexPrice: number,
  _unused: unknown,
  marketData: AnalyticsMarketData,
): PositionSmMargin => calculatePositionSmMargin(position, indexPrice, marketData);
