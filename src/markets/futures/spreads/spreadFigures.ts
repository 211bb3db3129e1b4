import type { TickerRecord } from '../../../api-client/types/instruments';
import type { SpreadLegs } from './extractLegs';

export type SpreadListData = Pick<
  TickerRecord,
  'instrument_name' | 'best_bid_amount' | 'best_ask_amount' | 'mark_price'
> & {
  /** Only while somebody bids */
  best_bid_price?: number;
  /** Only while somebody asks */
  best_ask_price?: number;
};

/** The figures of a spread's ticker for its row; undefined for a spread whose legs aren't known. */
export function mapTickerToListData(
  ticker: TickerRecord | undefined,
  legs: Readonly<Record<string, SpreadLegs>>,
): SpreadListData | undefined {
  if (!ticker || !legs[ticker.instrument_name]) return undefined;
  const { instrument_name, best_bid_amount, best_ask_amount, mark_price } = ticker;
  return {
    instrument_name,
    best_bid_price: best_bid_amount > 0 ? ticker.best_bid_price : undefined,
    best_bid_amount,
    best_ask_price: best_ask_amount > 0 ? ticker.best_ask_price : undefined,
    best_ask_amount,
    mark_price,
  };
}
