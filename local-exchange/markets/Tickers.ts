/*
 * Puts together the ticker of one instrument from the other parts of the market, anew on each
 * call. Fair value, mark and index are worked out first, because price limits, statistics and
 * option figures build on them. Members that only some kinds have are then spread in, with implied
 * prices for combos and funding for perpetuals. No state is kept besides the reference to the
 * parts.
 */
import type { DayStatsRecord, InstrumentRecord, TickerRecord } from '../../src/api-client/types/instruments.ts';
import type { Books } from './Books.ts';
import type { DayStats } from './DayStats.ts';
import type { Indexes } from './Indexes.ts';
import type { Instruments } from './Instruments.ts';
import type { MarketTime } from './MarketTime.ts';
import { type FairValue, isInCoins, type Prices } from './Prices.ts';
import { round } from './round.ts';
import { tickAt } from './steps.ts';
import type { Tape } from './Tape.ts';

type Parts = {
  time: MarketTime;
  instruments: Instruments;
  indexes: Indexes;
  prices: Prices;
  books: Books;
  tape: Tape;
  dayStats: DayStats;
};

/** Ticker members that change when an instrument expires. */
export const CLOSED = { state: 'closed', estimated_delivery_price: 'expired' } as const;

export type FullTicker = TickerRecord & { stats: DayStatsRecord };

/** The current tickers. */
export class Tickers {
  /**
   * `Markets` passes itself here at the end of its constructor, when the other parts are in place.
   */
  private readonly parts: Parts;

  constructor(parts: Parts) {
    this.parts = parts;
  }

  of(name: string): FullTicker {
    const { time, instruments, indexes, prices, books, tape, dayStats } = this.parts;
    const record = instruments.find(name);
    const fairValue = prices.fairValue(record, time.now());
    const mark_price = prices.rounded(record, fairValue.price);
    const index_price = indexes.price(record.price_index);
    const book = books.shown(name, 1);
    // An empty side of the book is shown as price 0 and amount 0. `optionFigures` recognises it by
    // the amount.
    const bid = book.bids[0] ?? { price: 0, amount: 0 };
    const ask = book.asks[0] ?? { price: 0, amount: 0 };
    // The order of the spreads matters: `CLOSED` comes last so that it replaces `state` and
    // `estimated_delivery_price` for an instrument that is no longer listed.
    return {
      instrument_name: name,
      state: 'open',
      mark_price,
      last_price: tape.page(name, { count: 1 }).trades[0]?.price,
      index_price,
      best_bid_price: bid.price,
      best_bid_amount: bid.amount,
      best_ask_price: ask.price,
      best_ask_amount: ask.amount,
      ...priceLimits(record, mark_price, index_price),
      open_interest: dayStats.openInterest(record),
      estimated_delivery_price: index_price,
      stats: dayStats.of(record, mark_price),
      ...(fairValue.greeks && { greeks: fairValue.greeks }),
      ...(record.kind === 'option' && optionFigures(record, fairValue, { mark_price, index_price, bid, ask })),
      ...(record.kind.endsWith('combo') && this.impliedPrices(name)),
      ...(name.endsWith('-PERPETUAL') && prices.funding(record, time.now())),
      ...(!instruments.has(name) && CLOSED),
    };
  }

  /** Prices of a combo when its legs are traded one by one. Left out if a leg has no price on the side needed. */
  private impliedPrices(name: string): Pick<TickerRecord, 'implied_bid' | 'implied_ask'> {
    let [bid, ask] = [0, 0];
    for (const { instrument_name, amount } of this.parts.instruments.legsOf(name)) {
      const { bids, asks } = this.parts.books.shown(instrument_name, 1);
      // A missing price becomes NaN, which carries through the sum, so the finite checks below
      // leave out just the side that needed it.
      const [bought = Number.NaN, sold = Number.NaN] = [asks[0]?.price, bids[0]?.price];
      // Selling the combo sells its positive legs at the bid and buys its negative ones at the
      // ask. With a leg of 1 quoted 0.050/0.052 and one of -1 quoted 0.030/0.031, the implied bid
      // is 0.019 and the implied ask 0.022.
      bid += amount * (amount > 0 ? sold : bought);
      ask += amount * (amount > 0 ? bought : sold);
    }
    return {
      ...(Number.isFinite(bid) && { implied_bid: round(bid, 10) }),
      ...(Number.isFinite(ask) && { implied_ask: round(ask, 10) }),
    };
  }
}

/** Lowest and highest price allowed for orders. */
function priceLimits(record: InstrumentRecord, mark: number, index: number) {
  const isCombo = record.kind.endsWith('combo');
  // Options and combos may move 4% of the index either way, which is plainly 0.04 when quoted in
  // the coin. Others get 1.5% of the mark: 98500 to 101500 around 100000.
  const room = record.kind === 'option' || isCombo ? index * 0.04 * (isInCoins(record) ? 1 / index : 1) : mark * 0.015;
  const onTick = (price: number) => {
    // The tick size can depend on the price, so it is looked up for each limit.
    const tick = tickAt(record, price);
    return round(Math.round(price / tick) * tick, 10);
  };
  // A combo's price can be zero or negative, so only other kinds are held at one tick or more.
  return {
    min_price: onTick(isCombo ? mark - room : Math.max(record.tick_size, mark - room)),
    max_price: onTick(mark + room),
  };
}

type Quotes = {
  mark_price: number;
  index_price: number;
  bid: { price: number; amount: number };
  ask: { price: number; amount: number };
};

function optionFigures(record: InstrumentRecord, fairValue: FairValue, { mark_price, index_price, bid, ask }: Quotes) {
  const volatility = (fairValue.volatility ?? 0) * 100;
  const coin = isInCoins(record) ? (fairValue.underlying ?? 1) : 1;
  // Vega rounds to 0 for options far from the money or close to expiry. The small floor prevents a
  // division by zero.
  const vega = Math.max(fairValue.greeks?.vega ?? 0, 1e-9);
  // Estimates the volatility from the distance to the mark in a single step, without solving the
  // option formula. At 50%, a bid 0.0005 below the mark with an underlying of 100000 and a vega of
  // 100 gives 50 - 50 / 100 = 49.5. The result is held between 0 and 999.
  const impliedBy = (price: number) =>
    round(Math.min(999, Math.max(0, volatility + ((price - mark_price) * coin) / vega)), 2);
  return {
    underlying_price: round(fairValue.underlying ?? index_price, 4),
    mark_iv: round(volatility, 2),
    bid_iv: bid.amount ? impliedBy(bid.price) : 0,
    ask_iv: ask.amount ? impliedBy(ask.price) : 0,
    // The underlying price is a forward price, which already contains the interest
    interest_rate: 0,
  };
}
