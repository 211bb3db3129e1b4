import type { TickerRecord } from '../../api-client/types/instruments.ts';
import type { AnalyticsMarketData } from '../records';

/** What the library reads of a ticker. Without a volatility, what rests on one is not known. */
export const marketDataOf = (ticker: TickerRecord): AnalyticsMarketData => ({
  instrument: ticker.instrument_name,
  indexPrice: ticker.index_price,
  markPrice: ticker.mark_price,
  underlyingPrice: ticker.underlying_price ?? ticker.index_price,
  volatility: ticker.mark_iv ?? Number.NaN,
});
