import type { BlockRfqRecord, BlockRfqRequest } from '../../src/api-client/types/blockRfq.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import { addPastRfqs } from '../block-rfq/addPastRfqs.ts';
import { MAKERS } from '../block-rfq/makers.ts';
import type { Exchange } from '../Exchange.ts';
import type { AccountParam } from './AccountParam.ts';

type Which = { block_rfq_id: number };

/** Actions of makers, and of takers outside the app. */
export function blockRfqActions(exchange: Exchange) {
  const { people, blockRfqs, clock } = exchange;

  return {
    /** Creates an RFQ as if in another client, without the limit on open ones. */
    createBlockRfq({ account, ...request }: AccountParam & BlockRfqRequest): BlockRfqRecord {
      return blockRfqs.create(people.findAccount(account), request, Number.POSITIVE_INFINITY);
    },
    /** Fixes the makers' quotes, best first. Without any, the makers follow the market again. */
    setBlockRfqQuotes({
      block_rfq_id,
      bids,
      asks,
      lifetimeMs = 60 * 60 * 1000,
    }: Which & { bids?: number[]; asks?: number[]; lifetimeMs?: number }): void {
      const toBook = (prices: number[] = []) =>
        prices.map((price, index) => ({
          price,
          expires_at: clock.now() + lifetimeMs,
          makers: [MAKERS[index % MAKERS.length] ?? ''],
        }));
      blockRfqs.quote(block_rfq_id, bids || asks ? { bids: toBook(bids), asks: toBook(asks) } : undefined);
    },
    /** Trades an RFQ as if in another client, at `price` or the best quote. */
    fillBlockRfq({
      block_rfq_id,
      direction = 'buy',
      price,
    }: Which & { direction?: Direction; price?: number }): BlockRfqRecord {
      return blockRfqs.fill(block_rfq_id, direction, price);
    },
    /** Cancels an RFQ as if in another client. */
    cancelBlockRfq({ block_rfq_id }: Which): BlockRfqRecord {
      return blockRfqs.cancel(block_rfq_id);
    },
    /** Adds `count` past RFQs of the user. */
    addBlockRfqHistory({ account, count }: AccountParam & { count: number }): void {
      addPastRfqs(exchange, people.findAccount(account), count);
    },
    /** Makes the account a maker under this name. The app reads it at login. */
    makeBlockRfqMaker({ account, name = MAKERS[0] ?? '' }: AccountParam & { name?: string }): void {
      people.findAccount(account).rfqIdentity = name;
    },
  };
}
