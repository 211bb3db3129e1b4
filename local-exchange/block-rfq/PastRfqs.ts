/*
 * Keeps the RFQs that have closed and derives, for each reader, the version they may see. The
 * stored records name the maker of each trade; names and private fields are stripped when a record
 * is read, so what is stored stays complete. Closing an RFQ inserts it and then notifies every
 * account that may see it, whereas adding one only inserts it, which suits invented history.
 */
import type { BlockRfqRecord, PublicBlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import type { Account } from '../accounts/Account.ts';
import type { Publish } from '../Connections.ts';
import { MAKERS } from './makers.ts';
import { reportRfq } from './reportRfq.ts';

/** `rfq` is the taker's record, with the maker of each trade. */
type PastRfq = { taker: Account; rfq: BlockRfqRecord };

/** Anonymous takers don't see which maker they traded with. */
function asTaker({ rfq }: PastRfq): BlockRfqRecord {
  if (rfq.taker || !rfq.trades) return rfq;
  return { ...rfq, trades: rfq.trades.map(({ maker, ...trade }) => trade) };
}

function asMaker({ rfq }: PastRfq, name: string): BlockRfqRecord {
  const { bids, asks, trade_allocations, trade_trigger, included_in_taker_rating, ...shown } = rfq;
  // A maker's name stays only on their own trades, so the presence of the key tells below whether
  // this maker traded. For the others a filled RFQ keeps the state 'filled'.
  const trades = rfq.trades?.map(({ maker, ...trade }) => (maker === name ? { ...trade, maker } : trade));
  const hasTraded = trades?.some((trade) => 'maker' in trade);
  return { ...shown, role: 'maker', state: hasTraded ? 'traded' : rfq.state, ...(trades && { trades }) };
}

/** Closed RFQs, in the versions that their takers, the makers and the public see. */
export class PastRfqs {
  private readonly publish: Publish;
  private readonly accounts: readonly Account[];
  /** Newest first. */
  private readonly rfqs: PastRfq[] = [];

  constructor(publish: Publish, accounts: readonly Account[]) {
    this.publish = publish;
    this.accounts = accounts;
  }

  add(taker: Account, rfq: BlockRfqRecord): void {
    // Keeps the newest first even when RFQs are added out of order. With creation times 30, 20 and
    // 10, one of 25 goes to index 1; the oldest finds no index and goes to the end.
    const next = this.rfqs.findIndex((other) => other.rfq.creation_timestamp <= rfq.creation_timestamp);
    this.rfqs.splice(next < 0 ? this.rfqs.length : next, 0, { taker, rfq });
  }

  /** Adds an RFQ that has just closed, and notifies its taker and its makers. */
  close(taker: Account, rfq: BlockRfqRecord): void {
    this.add(taker, rfq);
    const past = { taker, rfq };
    for (const account of this.accounts) {
      const seen = this.seenBy(account, past);
      if (seen) reportRfq(this.publish, account, seen);
    }
  }

  list(account: Account): BlockRfqRecord[] {
    return this.rfqs.flatMap((past) => this.seenBy(account, past) ?? []);
  }

  publicTrades(): PublicBlockRfqRecord[] {
    return this.rfqs
      .filter(({ rfq }) => rfq.state === 'filled')
      .map(({ rfq }) => ({
        id: rfq.block_rfq_id,
        legs: rfq.legs,
        hedge: rfq.hedge,
        amount: rfq.amount,
        combo_id: rfq.combo_id,
        trades: rfq.trades?.map(({ maker, ...trade }) => trade),
        mark_price: rfq.mark_price,
        index_prices: rfq.index_prices,
        timestamp: rfq.timestamp ?? rfq.creation_timestamp,
      }))
      .sort((a, b) => b.timestamp - a.timestamp);
  }

  private seenBy(account: Account, past: PastRfq): BlockRfqRecord | undefined {
    const { taker, rfq } = past;
    if (taker === account) return asTaker(past);
    const { main, rfqIdentity } = account;
    // Accounts under the taker's main account get nothing, so nobody sees their own RFQ as a
    // maker.
    if (taker.main === main) return undefined;
    // An RFQ that names no makers counts as sent to all of them.
    const isAsked = MAKERS.includes(rfqIdentity) && (!rfq.makers?.length || rfq.makers.includes(rfqIdentity));
    return isAsked ? asMaker(past, rfqIdentity) : undefined;
  }
}
