import type { BlockRfqBookEntry, BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import { floatAdd, floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import { roundWithStepBase } from '../../src/model/numbers/roundWithStepBase.ts';
import type { Markets } from '../markets/Markets.ts';
import { MAKERS } from './makers.ts';
import { pricedLegsOf } from './pricedLegsOf.ts';
import { priceStepOf } from './rfqChecks.ts';

const DEPTH = 3;
/** Distance of the best quote from the mark price, as a fraction of the value of all legs. */
const SPREAD = 0.001;

export type RfqPrices = Required<Pick<BlockRfqRecord, 'mark_price' | 'bids' | 'asks'>>;

/** The makers' quotes for one unit of the structure, with two makers at each price level. */
export function quotesFor(
  markets: Markets,
  rfq: Pick<BlockRfqRecord, 'legs' | 'makers' | 'expiration_timestamp'>,
): RfqPrices {
  let mark = 0;
  let worth = 0;
  const legs = pricedLegsOf(rfq.legs);
  for (const { instrument_name, direction, ratio } of legs) {
    const value = floatMultiply(markets.prices.mark(instrument_name), ratio);
    mark = floatAdd(mark, direction === 'buy' ? value : -value);
    worth = floatAdd(worth, value);
  }
  const tick = priceStepOf(markets, legs);
  // A structure of bought legs only never has a price of zero or below
  const isBought = legs.every(({ direction }) => direction === 'buy');
  const makers = rfq.makers?.length ? rfq.makers : MAKERS;

  const bookOf = (side: 1 | -1): BlockRfqBookEntry[] => {
    const entries = new Map<number, BlockRfqBookEntry>();
    for (const [index, maker] of makers.entries()) {
      const distance = Math.max(worth * SPREAD, tick) * (1 + Math.floor(index / 2));
      const price = roundWithStepBase(mark + side * distance, tick, side > 0 ? 'ceiling' : 'floor');
      if (isBought && price <= 0) continue;
      const entry = entries.get(price) ?? { price, expires_at: rfq.expiration_timestamp, makers: [] };
      entry.makers.push(maker);
      entries.set(price, entry);
    }
    return [...entries.values()].slice(0, DEPTH);
  };
  return { mark_price: mark, bids: bookOf(-1), asks: bookOf(1) };
}
