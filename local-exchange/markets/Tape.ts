/*
 * Produces the public trades of an instrument by merging simulated trades with recorded ones of
 * the accounts. Time is cut into slots of a fixed interval, counted from the market's start and
 * negative before it, and a slot holds at most one simulated trade that is worked out again on
 * each request. Sequence numbers follow from the slot, with gaps in which `record` places account
 * trades. `page` turns time and sequence bounds into a range of slots, and `since` builds on it.
 */
import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { PublicTradeRecord } from '../../src/api-client/types/orders.ts';
import type { Books } from './Books.ts';
import type { Indexes } from './Indexes.ts';
import type { Instruments } from './Instruments.ts';
import type { MarketTime } from './MarketTime.ts';
import type { Prices } from './Prices.ts';
import { round } from './round.ts';
import { randomAt, seedOf } from './walk.ts';

/** Distance between the sequence numbers of simulated trades, which leaves room for those of the accounts. */
const TRADE_SEQ_GAP = 1000;
/**
 * Start of the tape relative to the market's start: 60 days before, in milliseconds. It must be a
 * multiple of each interval in `intervalOf`, or slots and sequence numbers become fractions.
 */
const TAPE_START = -60 * 24 * 3600 * 1000;

/**
 * All bounds are inclusive.
 */
type TradePage = { count?: number; from?: number; to?: number; fromSeq?: number; toSeq?: number };

/** The public trades: simulated ones and those of the accounts. */
export class Tape {
  private readonly time: MarketTime;
  private readonly instruments: Instruments;
  private readonly indexes: Indexes;
  private readonly prices: Prices;
  private readonly books: Books;
  /** Trades of the accounts. The simulated ones are calculated on request. */
  private readonly recorded = new Map<string, PublicTradeRecord[]>();

  constructor(time: MarketTime, instruments: Instruments, indexes: Indexes, prices: Prices, books: Books) {
    this.time = time;
    this.instruments = instruments;
    this.indexes = indexes;
    this.prices = prices;
    this.books = books;
  }

  /** Trades after a time, oldest first. A resting order fills when one of them goes through its price. */
  since(name: string, timestamp: number): PublicTradeRecord[] {
    // The lower bound is inclusive, hence the extra millisecond. If more than 100 trades qualify,
    // the newest 100 are given.
    return this.page(name, { from: timestamp + 1, count: 100 }).trades.reverse();
  }

  /** Newest first. `has_more` tells whether older ones are within the same bounds. */
  page(name: string, page: TradePage): { trades: PublicTradeRecord[]; has_more: boolean } {
    const { start } = this.time;
    const record = this.instruments.find(name);
    const interval = intervalOf(record);
    const { count = 10, from = 0, fromSeq = 0 } = page;
    // Nothing is shown from after the present market time or after expiry.
    const to = Math.min(page.to ?? Number.POSITIVE_INFINITY, this.time.now(), record.expiration_timestamp);
    const toSeq = page.toSeq ?? Number.POSITIVE_INFINITY;
    const firstSlot = TAPE_START / interval;
    // The strictest lower bound wins. A `fromSeq` of 2500 rounds up to the third slot after the
    // first, whose number is 3000.
    const lowest = Math.max(
      firstSlot,
      Math.ceil((from - start) / interval),
      firstSlot + Math.ceil(fromSeq / TRADE_SEQ_GAP),
    );
    // Upper bounds round down: a `toSeq` of 2500 ends at the slot numbered 2000.
    let slot = Math.min(Math.floor((to - start) / interval), firstSlot + Math.floor(toSeq / TRADE_SEQ_GAP));
    // `record` keeps this list in order of time, so the end of it holds the newest trades. One
    // more than `count` is kept to find out whether there are more.
    const own = (this.recorded.get(name) ?? [])
      .filter(
        ({ timestamp, trade_seq }) =>
          timestamp >= from && timestamp <= to && trade_seq >= fromSeq && trade_seq <= toSeq,
      )
      .slice(-count - 1);
    const found: PublicTradeRecord[] = [];
    // Walks back from the newest slot, skipping empty ones, until it has one trade more than asked
    // for or reaches the lower bound.
    for (; slot >= lowest && found.length <= count; slot--) {
      const trade = this.tradeAt(record, slot, (slot - firstSlot) * TRADE_SEQ_GAP);
      if (trade) found.push(trade);
    }
    const all = [...found, ...own].sort((a, b) => b.trade_seq - a.trade_seq);
    return { trades: all.slice(0, count), has_more: all.length > count };
  }

  /** Adds an account's trade and assigns its sequence number and id. */
  record(trade: Pick<PublicTradeRecord, 'instrument_name' | 'price' | 'amount' | 'direction'>): PublicTradeRecord {
    const { instrument_name } = trade;
    const record = this.instruments.find(instrument_name);
    const interval = intervalOf(record);
    const timestamp = this.time.now();
    const recorded = this.recorded.get(instrument_name) ?? [];
    // Number of the slot that the present moment falls in, by the same formula as in `page`. On a
    // perpetual, 2.5 seconds after the start is slot 2, which gives 5184002000, and the first
    // account trade there gets 5184002001.
    const slotSeq = (Math.floor((timestamp - this.time.start) / interval) - TAPE_START / interval) * TRADE_SEQ_GAP;
    // Past trades are added with the clock set back
    const place = recorded.findLastIndex((one) => one.timestamp <= timestamp) + 1;
    // The number must exceed both that of the slot and that of the account trade before it.
    let trade_seq = Math.max(slotSeq, recorded[place - 1]?.trade_seq ?? 0) + 1;
    // A trade inserted into the past may meet numbers that later trades already hold, so it takes
    // the next free one.
    while (recorded.some((other) => other.trade_seq === trade_seq)) trade_seq++;
    const full = this.fullTrade(record, { ...trade, trade_seq, timestamp });
    recorded.splice(place, 0, full);
    this.recorded.set(instrument_name, recorded);
    return full;
  }

  private tradeAt(record: InstrumentRecord, slot: number, trade_seq: number): PublicTradeRecord | undefined {
    const seed = seedOf(`${record.instrument_name} trades`);
    // The draw depends only on the instrument's name and the slot, so an empty slot stays empty on
    // each request and pages agree with each other.
    if (randomAt(seed, slot) > 0.4) return undefined;
    const timestamp = this.time.start + slot * intervalOf(record);
    const isBuy = randomAt(seed + 1, slot) > 0.5;
    const book = this.books.at(record, timestamp, 1);
    // A buyer takes the best ask and a seller the best bid, as the book stood at the time of the
    // slot.
    const level = (isBuy ? book.asks : book.bids)[0];
    if (!level) return undefined;
    // Size as a whole number of minimum amounts, rounded up. A draw of 0.33 on a level of 5 with a
    // minimum of 0.1 gives 17, so an amount of 1.7.
    const share = Math.ceil((randomAt(seed + 2, slot) * level.amount) / record.min_trade_amount);
    return this.fullTrade(record, {
      trade_seq,
      timestamp,
      price: level.price,
      amount: round(Math.max(1, share) * record.min_trade_amount, 8),
      direction: isBuy ? 'buy' : 'sell',
      ...originOf(record, slot),
    });
  }

  private fullTrade(
    record: InstrumentRecord,
    trade: Omit<PublicTradeRecord, 'trade_id' | 'instrument_name'>,
  ): PublicTradeRecord {
    // Index, mark and volatility are those of the trade's own time, which may be long past. `iv`
    // is the volatility of the mark price in percent, not one derived from the traded price.
    const fairValue = this.prices.fairValue(record, trade.timestamp);
    return {
      trade_id: `${record.instrument_name}:${trade.trade_seq}`,
      instrument_name: record.instrument_name,
      index_price: this.indexes.price(record.price_index, trade.timestamp),
      mark_price: this.prices.rounded(record, fairValue.price),
      ...(record.kind === 'option' && { iv: round((fairValue.volatility ?? 0) * 100, 2) }),
      ...trade,
    };
  }
}

/** Marks some trades as legs of combos, block trades or block RFQs. */
function originOf({ instrument_name, kind }: InstrumentRecord, slot: number): Partial<PublicTradeRecord> {
  // Of 30 equal ranges of the draw, three mark a trade and the rest leave it plain. A block RFQ
  // carries a block trade id as well.
  const kindOfTrade = Math.floor(30 * randomAt(seedOf(`${instrument_name} origins`), slot));
  if (kind === 'spot') return {};
  if (kindOfTrade === 0 && !kind.endsWith('combo')) return { combo_trade_id: `COMBO-${slot}` };
  if (kindOfTrade === 1) return { block_trade_id: `BLOCK-${slot}` };
  if (kindOfTrade === 2) return { block_trade_id: `BLOCK-${slot}`, block_rfq_id: slot };
  return {};
}

/** Interval at which an instrument may have a simulated trade. */
function intervalOf(record: InstrumentRecord): number {
  // Must come before the checks by kind, since perpetuals would otherwise get another interval.
  // Changing an interval moves the simulated trades and their sequence numbers.
  if (record.instrument_name.endsWith('-PERPETUAL')) return 1000;
  if (record.kind === 'option' || record.kind === 'option_combo') return 5 * 60 * 1000;
  return 10 * 1000;
}
