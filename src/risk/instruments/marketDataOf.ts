import type { TickerRecord } from '../../api-client/types/instruments';
import type { AnalyticsMarketData } from '../records';

/**
 * Converts a ticker for the risk calculations. A missing volatility becomes NaN, like all figures that depend on it.
 */
export const marketDataOf = (ticker: TickerRecord): AnalyticsMarketData => ({
  instrument: ticker.instrument_name,
  indexPrice: ticker.index_price,
  markPrice: ticker.mark_price,
  underlyingPrice: ticker.underlying_price ?? ticker.index_price,
  volatility: ticker.mark_iv ?? Number.NaN,
});
