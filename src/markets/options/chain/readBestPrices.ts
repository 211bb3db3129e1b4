import type { TickerRecord } from '../../../api-client/types/instruments';

/**
 * The figures of a ticker for the price cell. A side without an amount has no price, even if the ticker still has one.
 */
export const readBestPrices = (ticker: TickerRecord | undefined) => ({
  bestBidPrice: ticker?.best_bid_amount ? ticker.best_bid_price : undefined,
  bestAskPrice: ticker?.best_ask_amount ? ticker.best_ask_price : undefined,
  bidIv: ticker?.bid_iv,
  askIv: ticker?.ask_iv,
});
