/*
 * Builds positions and market data for analytics tests from a few values and fills in the rest. A
 * position takes its type, expiry and currency from the instrument's name, so that these agree.
 */
import type { TickerRecord } from '../../api-client/types/instruments.ts';
import {
  getExpiryTimestampFromInstrumentString,
  getInstrumentCurrency,
  getPositionType,
} from '../instruments/instrumentNames';
import type { AnalyticsMarketData, AnalyticsPosition, MarketDataByName } from '../records';

/**
 * `rest` comes last and can replace derived fields too. Two positions in one instrument get the
 * same `uuid` unless `rest` sets it.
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
 * If two records name the same instrument, the later one wins.
 */
export const byName = (records: readonly AnalyticsMarketData[]): MarketDataByName =>
  Object.fromEntries(records.map((record) => [record.instrument, record]));

/**
 * Without an underlying price the index price stands in, and without `mark_iv` the volatility is
 * 0.
 */
export const marketDataOf = (ticker: TickerRecord): AnalyticsMarketData => ({
  instrument: ticker.instrument_name,
  indexPrice: ticker.index_price,
  markPrice: ticker.mark_price,
  underlyingPrice: ticker.underlying_price ?? ticker.index_price,
  volatility: ticker.mark_iv ?? 0,
});
