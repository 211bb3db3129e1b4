import type { BlockRfqRecord, BlockRfqRequest } from '../../src/api-client/types/blockRfq.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import { addPastRfqs } from '../block-rfq/addPastRfqs.ts';
import { MAKERS } from '../block-rfq/makers.ts';
import type { Exchange } from '../Exchange.ts';

type AccountParam = { account: string };
type Which = { block_rfq_id: number };

/** What makers do, and takers who don't use the app. */
export function blockRfqActions(exchange: Exchange) {
  const { people, blockRfqs, clock } = exchange;

  return {
    /** As if the user had sent it elsewhere. Any number may be open at once. */
    createBlockRfq({ account, ...request }: AccountParam & BlockRfqRequest): BlockRfqRecord {
      return blockRfqs.create(people.findAccount(account), request, Number.POSITIVE_INFINITY);
    },
    /** The makers stay with these prices, the best first; without any they follow the market again. */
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
    /** As if the user had traded it elsewhere, at the best quote unless a price is given. */
    fillBlockRfq({
      block_rfq_id,
      direction = 'buy',
      price,
    }: Which & { direction?: Direction; price?: number }): BlockRfqRecord {
      return blockRfqs.fill(block_rfq_id, direction, price);
    },
    /** As if the user had cancelled it elsewhere. */
    cancelBlockRfq({ block_rfq_id }: Which): BlockRfqRecord {
      return blockRfqs.cancel(block_rfq_id);
    },
    /** So many RFQs that the user is to have sent in the past. */
    addBlockRfqHistory({ account, count }: AccountParam & { count: number }): void {
      addPastRfqs(exchange, people.findAccount(account), count);
    },
    /** Others ask the account for quotes from now on, under this name; the app reads it at the next login. */
    makeBlockRfqMaker({ account, name = MAKERS[0] ?? '' }: AccountParam & { name?: string }): void {
      people.findAccount(account).rfqIdentity = name;
    },
  };
}
