import type { BlockRfqRecord, BlockRfqTrade } from '../../src/api-client/types/blockRfq.ts';
import { floatAdd, floatDivide, floatMultiply, floatSubs } from '../../src/model/numbers/decimalArithmetic.ts';
import type { Markets } from '../markets/Markets.ts';
import { pricedLegsOf } from './pricedLegsOf.ts';

/** Turns an RFQ into a filled one. `trades` name their makers and have the taker's direction. */
export function fillRfq(markets: Markets, rfq: BlockRfqRecord, trades: BlockRfqTrade[]): BlockRfqRecord {
  const worth = trades.reduce((sum, { price, amount }) => floatAdd(sum, floatMultiply(price, amount)), 0);
  const signOf = ({ direction }: { direction: string }) => (direction === 'buy' ? 1 : -1);

  const legs = rfq.legs.map((leg) => ({ ...leg, price: markets.prices.mark(leg.instrument_name) }));
  const priced = pricedLegsOf(legs);
  const mark_price = priced.reduce((sum, leg) => floatAdd(sum, floatMultiply(leg.price, signOf(leg) * leg.ratio)), 0);
  // All legs trade at their mark price, except for the first one, which takes up the difference to the price paid
  const [first] = priced;
  if (first) {
    const rest = floatSubs(floatDivide(worth, rfq.amount), mark_price);
    first.price = floatAdd(first.price, floatDivide(rest, signOf(first) * first.ratio));
  }

  const names = [...legs, ...(rfq.hedge ? [rfq.hedge] : [])].map(({ instrument_name }) => instrument_name);
  const indexes = new Set(names.map((name) => markets.instruments.find(name).price_index));
  return {
    ...rfq,
    state: 'filled',
    legs,
    trades,
    mark_price,
    index_prices: Object.fromEntries([...indexes].map((index) => [index, markets.indexes.price(index)])),
    included_in_taker_rating: true,
    timestamp: markets.time.now(),
  };
}
