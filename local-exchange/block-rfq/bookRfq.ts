/*
 * Turns the legs and the hedge of a filled RFQ into trades in one account's portfolio, each marked
 * with the id of the RFQ, and notes the changed positions for a later report.
 */
import type { BlockRfqRecord } from '../../src/api-client/types/blockRfq.ts';
import type { Direction } from '../../src/api-client/types/instruments.ts';
import { floatMultiply } from '../../src/model/numbers/decimalArithmetic.ts';
import type { Account } from '../accounts/Account.ts';
import { signed } from '../accounts/Portfolio.ts';
import type { Markets } from '../markets/Markets.ts';
import { opposite } from '../trading/OrderRecords.ts';

/** Books a filled RFQ to the taker's account. A sell trades every leg, and the hedge, in the opposite direction. */
export function bookRfq(markets: Markets, account: Account, rfq: BlockRfqRecord, direction: Direction): void {
  const { legs, hedge, amount } = rfq;
  const booking = { type: 'trade', block_rfq_id: rfq.block_rfq_id };
  // A leg's amount is its ratio times the RFQ's: with a ratio of 2 and an amount of 20, it trades
  // 40. The hedge has its own amount and isn't scaled.
  const parts = legs.map((leg) => ({ ...leg, price: leg.price ?? 0, amount: floatMultiply(leg.ratio, amount) }));
  for (const part of [...parts, ...(hedge ? [hedge] : [])]) {
    const instrument = markets.instruments.find(part.instrument_name);
    const side = direction === 'buy' ? part.direction : opposite(part.direction);
    account.portfolio.trade(instrument, signed(side, part.amount), part.price, booking);
    if (instrument.kind !== 'spot') account.unreported.positions.add(part.instrument_name);
  }
}
