/*
 * Builds positions and market data for tests from a few values, with the rest filled in from the
 * instrument name or fixed defaults.
 */
import {
  getExpiryTimestampFromInstrumentString,
  getInstrumentCurrency,
  getPositionType,
} from '../instruments/instrumentNames';
import type { AnalyticsMarketData, AnalyticsPosition, MarketDataByName } from '../records';

/**
 * `rest` comes last, so it can replace derived fields. The uuid is the instrument name, so two
 * positions in one instrument need different ones passed in.
 */
export const position = (
  instrument: string,
  amount: number,
  averagePrice: number,
  rest: Partial<AnalyticsPosition> = {},
): AnalyticsPosition => ({
  instrument,
  amount,
  averagePrice,
  positionType: getPositionType(instrument),
  expiryTimestamp: getExpiryTimestampFromInstrumentString(instrument),
  uuid: instrument,
  isReal: true,
  currency: getInstrumentCurrency(instrument),
  ...rest,
});

export const marketData = (instrument: string, rest: Partial<AnalyticsMarketData> = {}): AnalyticsMarketData => ({
  instrument,
  indexPrice: 20000,
  markPrice: 20000,
  underlyingPrice: 20000,
  volatility: 60,
  ...rest,
});

/**
 * If a name occurs twice, the later record wins.
 */
export const byName = (records: readonly AnalyticsMarketData[]): MarketDataByName =>
  Object.fromEntries(records.map((record) => [record.instrument, record]));
