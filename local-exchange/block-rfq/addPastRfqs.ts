/*
 * Fills an account's history with invented RFQs by setting the clock back one more hour for each,
 * so that the timestamps read from it lie in the past. Filled ones get quotes and trades through
 * the same functions as live RFQs. They go straight to the past ones and never count as open.
 */
import type { BlockRfqRecord, BlockRfqTrade } from '../../src/api-client/types/blockRfq.ts';
import { floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { fillRfq } from './fillRfq.ts';
import { MAKERS } from './makers.ts';
import { pastStructures } from './pastStructures.ts';
import { quotesFor } from './quotesFor.ts';

const HOUR = 3600 * 1000;
const STATES = ['filled', 'cancelled', 'filled', 'expired', 'filled', 'filled', 'failed'];

/** Adds `count` past RFQs to an account, one an hour, with varying structures and outcomes. */
export function addPastRfqs({ markets, clock, blockRfqs }: Exchange, taker: Account, count: number): void {
  const present = clock.offset;
  const structures = pastStructures(markets);
  for (let index = 0; index < count; index++) {
    // Structures and states repeat with their own periods, which varies the pairs. Without any
    // structures the index is NaN and each round is skipped.
    const structure = structures[index % structures.length];
    const state = STATES[index % STATES.length] ?? '';
    if (!structure) continue;
    clock.offset = present - (index + 1) * HOUR;
    const created = clock.now();
    const request: BlockRfqRecord = {
      ...structure,
      block_rfq_id: blockRfqs.takeId(),
      state,
      role: 'taker',
      makers: index % 2 ? MAKERS.slice(0, 5) : [],
      creation_timestamp: created,
      expiration_timestamp: created + HOUR / 12,
      timestamp: created,
      ...(index % 3 === 0 && { taker: taker.main.rfqIdentity }),
    };
    blockRfqs.past.add(taker, state === 'filled' ? trade(request, index) : request);
  }
  // Later requests use the same clock, so it has to return to the present.
  clock.offset = present;

  function trade(request: BlockRfqRecord, index: number): BlockRfqRecord {
    const quotes = quotesFor(markets, request);
    const direction = index % 4 ? 'buy' : 'sell';
    const [best, next] = direction === 'buy' ? quotes.asks : quotes.bids;
    const tradeAt = (quote = best, share = 1): BlockRfqTrade => ({
      price: quote?.price ?? quotes.mark_price,
      amount: floatMultiply(request.amount, share),
      direction,
      maker: quote?.makers[0],
    });
    // Every third RFQ is split between the two best quotes: an amount of 20 becomes 12 and 8,
    // which still add up to the whole.
    const trades = index % 3 ? [tradeAt()] : [tradeAt(best, 0.6), tradeAt(next, 0.4)];
    return fillRfq(markets, { ...request, ...quotes }, trades);
  }
}
