import type { ComboRecord, Greeks, InstrumentRecord, TickerRecord } from '../../src/api-client/types/instruments.ts';
import type { PublicTradeRecord } from '../../src/api-client/types/orders.ts';
import { type Book, type Clock, type Desk, ExchangeError, type Level, type MarketView } from '../exchange.ts';
import { coinOf, coins, currencies } from './currencies.ts';
import { type Listing, listInstruments } from './listing.ts';
import { optionPrice } from './optionPrice.ts';
import { decimalsOf, tickAt } from './steps.ts';
import { chance, seedOf, walk } from './walk.ts';

const HOUR = 3600 * 1000;
const DAY = 24 * HOUR;
const YEAR = 365 * DAY;
const INTEREST = 0.05;
const BOOK_DEPTH = 12;
/** Room between two of the market's trades for numbers of the accounts' trades. */
const TRADE_SEQ_GAP = 1000;
const TAPE_START = -60 * DAY;

/** What one unit is worth, in the quote currency; greeks and volatility where options are in it. */
type Worth = { price: number; underlying?: number; volatility?: number; greeks?: Greeks };

type TradePage = { count?: number; from?: number; to?: number; fromSeq?: number; toSeq?: number };

export type MarketOptions = {
  /** Strikes of each option expiry; 9 give some 600 instruments, 18 a thousand. */
  strikes?: number;
};

/**
 * All prices are worked out from the time since the start when somebody asks, so a market that nobody looks at costs
 * nothing, and any moment of the past can be asked for.
 */
export class Markets implements MarketView {
  readonly currencies = currencies;
  /** The accounts' resting orders, shown in the books. */
  restingOrders: Desk['restingOrders'] = () => [];
  private readonly clock: Clock;
  private readonly strikes: number;
  private readonly start: number;
  private listing: Listing;
  private readonly closed = new Map<string, InstrumentRecord>();
  private readonly closedCombos = new Map<string, ComboRecord>();
  private stoppedAt: number | undefined;
  /** Prices set by hand, as a factor on the price that the rules give, from a moment on. */
  private readonly factors = new Map<string, { from: number; factor: number }[]>();
  private readonly tape = new Map<string, PublicTradeRecord[]>();
  private readonly dayStats = new Map<
    string,
    { until: number; stats: Omit<TickerRecord['stats'], 'price_change'> & { first: number } }
  >();

  constructor(clock: Clock, options: MarketOptions = {}) {
    this.clock = clock;
    this.strikes = options.strikes ?? 9;
    this.start = clock.now();
    this.listing = listInstruments(this.start, this.strikes);
  }

  get instruments(): ReadonlyMap<string, InstrumentRecord> {
    return this.listing.instruments;
  }

  get combos(): ReadonlyMap<string, ComboRecord> {
    return this.listing.combos;
  }

  /** The time of the prices: the exchange's, or the moment at which the market was frozen. */
  now(): number {
    return this.stoppedAt ?? this.clock.now();
  }

  freeze(isFrozen: boolean): void {
    this.stoppedAt = isFrozen ? this.now() : undefined;
  }

  /** Takes expired instruments off the list and adds new ones; answers what changed. */
  renewListing(): { instrument_name: string; state: 'closed' | 'started' }[] {
    const now = this.clock.now();
    const before = this.listing;
    const isCurrent = [...before.instruments.values()].every((record) => record.expiration_timestamp > now);
    if (isCurrent) return [];
    this.listing = listInstruments(now, this.strikes);
    const changes: ReturnType<Markets['renewListing']> = [];
    for (const [name, record] of before.instruments) {
      if (record.expiration_timestamp > now) {
        // A later day would list fewer strikes or dates, but what trades goes on trading until it expires
        this.listing.instruments.set(name, record);
        const combo = before.combos.get(name);
        if (combo) this.listing.combos.set(name, combo);
        continue;
      }
      this.closed.set(name, { ...record, is_active: false });
      const combo = before.combos.get(name);
      if (combo) this.closedCombos.set(name, { ...combo, state: 'expired' });
      changes.push({ instrument_name: name, state: 'closed' });
    }
    for (const name of this.listing.instruments.keys()) {
      if (!before.instruments.has(name)) changes.push({ instrument_name: name, state: 'started' });
    }
    return changes;
  }

  /** Also finds what has expired since the start. */
  instrument(name: string): InstrumentRecord {
    const record = this.listing.instruments.get(name) ?? this.closed.get(name);
    if (!record) throw new ExchangeError(13020, 'not_found', { param: 'instrument_name' });
    return record;
  }

  indexNames(): string[] {
    const pairs = new Set(coins.map(({ currency }) => `${currency.toLowerCase()}_usd`));
    pairs.delete('usd_usd');
    for (const { price_index } of this.instruments.values()) pairs.add(price_index);
    return [...pairs];
  }

  indexPrice(indexName: string, time = this.now()): number {
    const price = this.exactIndex(indexName, time);
    return round(price, price > 1000 ? 2 : price > 1 ? 4 : 8);
  }

  /** Expected yearly move of a currency as a fraction; the volatility index shows it in percent. */
  volatility(currency: string, time = this.now()): number {
    const usual = coinOf(currency)?.volatility ?? 0.5;
    return usual * Math.exp(0.6 * walk(seedOf(`${currency} volatility`), time - this.start));
  }

  markPrice(name: string, time = this.now()): number {
    const record = this.instrument(name);
    return this.rounded(record, this.worth(record, time).price);
  }

  /** Moves an index ("btc_usd") or one instrument to a price; from there it goes on walking. */
  setPrice(name: string, price: number): void {
    const time = this.now();
    const isIndex = /^[a-z]+_[a-z]+$/.test(name);
    const key = isIndex ? (name.split('_')[0] ?? '').toUpperCase() : this.instrument(name).instrument_name;
    const present = isIndex ? this.exactIndex(name, time) : this.worth(this.instrument(name), time).price;
    if (!(present && price)) throw new ExchangeError(-32602, 'Invalid params', { param: 'price' });
    const steps = this.factors.get(key) ?? [];
    steps.push({ from: time, factor: (this.factorAt(key, time) * price) / present });
    this.factors.set(key, steps);
    this.dayStats.clear();
  }

  book(name: string, depth = BOOK_DEPTH): Book {
    const record = this.instrument(name);
    if (!this.instruments.has(name)) return { bids: [], asks: [] };
    return this.bookAt(record, this.now(), depth);
  }

  /** The book as everybody sees it: the market's orders together with those of the accounts. */
  shownBook(name: string, depth = BOOK_DEPTH): Book {
    const book = this.book(name, depth);
    for (const { direction, price, amount } of this.restingOrders(name)) {
      const side = direction === 'buy' ? book.bids : book.asks;
      const level = side.find((one) => one.price === price);
      if (level) level.amount = Number((level.amount + amount).toPrecision(12));
      else side.push({ price, amount });
    }
    book.bids.sort((a, b) => b.price - a.price);
    book.asks.sort((a, b) => a.price - b.price);
    return book;
  }

  ticker(name: string): TickerRecord {
    const record = this.instrument(name);
    const time = this.now();
    const worth = this.worth(record, time);
    const mark = this.rounded(record, worth.price);
    const index = this.indexPrice(record.price_index, time);
    const book = this.shownBook(name, 1);
    const bid = book.bids[0] ?? { price: 0, amount: 0 };
    const ask = book.asks[0] ?? { price: 0, amount: 0 };
    const [last] = this.trades(name, { count: 1 }).trades;
    const room =
      record.kind === 'option' || record.kind.endsWith('combo')
        ? index * 0.04 * (this.isInCoins(record) ? 1 / index : 1)
        : mark * 0.015;
    const ticker: TickerRecord = {
      instrument_name: name,
      state: this.instruments.has(name) ? 'open' : 'closed',
      mark_price: mark,
      last_price: last?.price,
      index_price: index,
      best_bid_price: bid.price,
      best_bid_amount: bid.amount,
      best_ask_price: ask.price,
      best_ask_amount: ask.amount,
      min_price: this.onTick(
        record,
        record.kind.endsWith('combo') ? mark - room : Math.max(record.tick_size, mark - room),
      ),
      max_price: this.onTick(record, mark + room),
      open_interest: this.openInterest(record),
      estimated_delivery_price: index,
      stats: this.stats(record, mark),
    };
    if (worth.greeks) ticker.greeks = worth.greeks;
    if (record.kind === 'option') {
      const volatility = (worth.volatility ?? 0) * 100;
      const coin = this.isInCoins(record) ? (worth.underlying ?? 1) : 1;
      const vega = Math.max(worth.greeks?.vega ?? 0, 1e-9);
      const impliedBy = (price: number) =>
        round(Math.min(999, Math.max(0, volatility + ((price - mark) * coin) / vega)), 2);
      ticker.underlying_price = round(worth.underlying ?? index, 4);
      ticker.mark_iv = round(volatility, 2);
      ticker.bid_iv = bid.amount ? impliedBy(bid.price) : 0;
      ticker.ask_iv = ask.amount ? impliedBy(ask.price) : 0;
      ticker.interest_rate = INTEREST;
    }
    if (record.kind.endsWith('combo')) {
      ticker.implied_bid = bid.price;
      ticker.implied_ask = ask.price;
    }
    if (name.endsWith('-PERPETUAL')) Object.assign(ticker, this.funding(record, time));
    return ticker;
  }

  /**
   * Funding of a perpetual: a wave of one day around a small positive rate. `interest_value` is its sum over time, in
   * the unit that turns a size into the settlement currency.
   */
  funding(
    record: InstrumentRecord,
    time: number,
  ): Required<Pick<TickerRecord, 'current_funding' | 'funding_8h' | 'interest_value'>> {
    const phase = chance(seedOf(record.instrument_name), 0) * 2 * Math.PI;
    const angle = (at: number) => (2 * Math.PI * at) / DAY + phase;
    const sum = (at: number) => 0.00004 * at + (0.0001 * DAY * Math.sin(angle(at))) / (2 * Math.PI);
    const price = coinOf(record.base_currency)?.price ?? 1;
    return {
      current_funding: round(0.00004 + 0.0001 * Math.cos(angle(time)), 8),
      funding_8h: round((sum(time) - sum(time - 8 * HOUR)) / (8 * HOUR), 8),
      interest_value: (sum(time) - sum(this.start - 30 * DAY)) * (record.future_type === 'linear' ? price : 1 / price),
    };
  }

  /** Volumes of the last 24 hours by currency, in units of it. */
  dayVolumes(): { currency: string; futures_volume: number; calls_volume: number; puts_volume: number }[] {
    const sums = new Map<string, ReturnType<Markets['dayVolumes']>[number]>();
    for (const record of this.instruments.values()) {
      if (record.kind !== 'future' && record.kind !== 'option') continue;
      if (!coinOf(record.base_currency)) continue;
      const currency = record.base_currency;
      const sum = sums.get(currency) ?? { currency, futures_volume: 0, calls_volume: 0, puts_volume: 0 };
      const member =
        record.kind === 'future' ? 'futures_volume' : record.option_type === 'call' ? 'calls_volume' : 'puts_volume';
      sum[member] = round(sum[member] + this.dayVolume(record).volume, 4);
      sums.set(currency, sum);
    }
    return [...sums.values()];
  }

  tradesSince(name: string, timestamp: number): PublicTradeRecord[] {
    return this.trades(name, { from: timestamp + 1, count: 100 }).trades.reverse();
  }

  /** Newest first. `has_more` tells whether older ones lie within the same bounds. */
  trades(name: string, page: TradePage): { trades: PublicTradeRecord[]; has_more: boolean } {
    const record = this.instrument(name);
    const interval = tradeInterval(record);
    const { count = 10, from = 0, fromSeq = 0 } = page;
    const to = Math.min(page.to ?? Number.POSITIVE_INFINITY, this.now(), record.expiration_timestamp);
    const toSeq = page.toSeq ?? Number.POSITIVE_INFINITY;
    const firstSlot = TAPE_START / interval;
    const lowest = Math.max(
      firstSlot,
      Math.ceil((from - this.start) / interval),
      firstSlot + Math.ceil(fromSeq / TRADE_SEQ_GAP),
    );
    let slot = Math.min(Math.floor((to - this.start) / interval), firstSlot + Math.floor(toSeq / TRADE_SEQ_GAP));
    const own = (this.tape.get(name) ?? [])
      .filter(
        ({ timestamp, trade_seq }) =>
          timestamp >= from && timestamp <= to && trade_seq >= fromSeq && trade_seq <= toSeq,
      )
      .slice(-count - 1);
    const found: PublicTradeRecord[] = [];
    for (; slot >= lowest && found.length <= count; slot--) {
      const trade = this.tradeAt(record, slot, (slot - firstSlot) * TRADE_SEQ_GAP);
      if (trade) found.push(trade);
    }
    const all = [...found, ...own].sort((a, b) => b.trade_seq - a.trade_seq);
    return { trades: all.slice(0, count), has_more: all.length > count };
  }

  record(trade: Parameters<MarketView['record']>[0]): PublicTradeRecord {
    const record = this.instrument(trade.instrument_name);
    const interval = tradeInterval(record);
    const timestamp = this.now();
    const tape = this.tape.get(trade.instrument_name) ?? [];
    const slotSeq = (Math.floor((timestamp - this.start) / interval) - TAPE_START / interval) * TRADE_SEQ_GAP;
    const trade_seq = Math.max(slotSeq, tape.at(-1)?.trade_seq ?? 0) + 1;
    const full = this.fullTrade(record, { ...trade, trade_seq, timestamp });
    tape.push(full);
    this.tape.set(trade.instrument_name, tape);
    return full;
  }

  private tradeAt(record: InstrumentRecord, slot: number, trade_seq: number): PublicTradeRecord | undefined {
    const seed = seedOf(`${record.instrument_name} trades`);
    if (chance(seed, slot) > 0.4) return undefined;
    const timestamp = this.start + slot * tradeInterval(record);
    const isBuy = chance(seed + 1, slot) > 0.5;
    const book = this.bookAt(record, timestamp, 1);
    const level = (isBuy ? book.asks : book.bids)[0];
    if (!level) return undefined;
    const share = Math.ceil((chance(seed + 2, slot) * level.amount) / record.min_trade_amount);
    return this.fullTrade(record, {
      trade_seq,
      timestamp,
      price: level.price,
      amount: round(Math.max(1, share) * record.min_trade_amount, 8),
      direction: isBuy ? 'buy' : 'sell',
    });
  }

  private fullTrade(
    record: InstrumentRecord,
    trade: Pick<PublicTradeRecord, 'trade_seq' | 'timestamp' | 'price' | 'amount' | 'direction'>,
  ): PublicTradeRecord {
    const worth = this.worth(record, trade.timestamp);
    return {
      trade_id: `${record.instrument_name}:${trade.trade_seq}`,
      instrument_name: record.instrument_name,
      index_price: this.indexPrice(record.price_index, trade.timestamp),
      mark_price: this.rounded(record, worth.price),
      ...(record.kind === 'option' && { iv: round((worth.volatility ?? 0) * 100, 2) }),
      ...trade,
    };
  }

  private bookAt(record: InstrumentRecord, time: number, depth: number): Book {
    const { price } = this.worth(record, time);
    const tick = tickAt(record, price);
    const isCombo = record.kind.endsWith('combo');
    // Levels stand on a fixed grid, so that most of them stay when the price moves a little
    const width = record.kind === 'option' ? Math.abs(price) * 0.02 : isCombo ? tick : price * 0.00002;
    const grid = tick * 2 ** Math.max(0, Math.ceil(Math.log2(width / tick)));
    const seed = seedOf(record.instrument_name);
    const side = (first: number, step: 1 | -1): Level[] => {
      const levels: Level[] = [];
      for (let place = first; levels.length < depth && Math.abs(place - first) < 4 * depth; place += step) {
        const level = round(place * grid, 10);
        if (level <= 0 && !isCombo) break;
        const levelTick = tickAt(record, level);
        if (levelTick !== tick && Math.abs(level / levelTick - Math.round(level / levelTick)) > 1e-6) continue;
        const turn = Math.floor((time - this.start) / 5000 + chance(seed, place));
        const lots = Math.ceil(60 * chance(seed + place, turn) ** 2 * (1 + Math.abs(place - first) / 4));
        levels.push({ price: level, amount: round(Math.max(1, lots) * record.min_trade_amount * lotSize(record), 8) });
      }
      return levels;
    };
    // A worthless option still has sellers
    const below = Math.max(isCombo ? Number.NEGATIVE_INFINITY : 0, Math.floor(price / grid - 1e-9));
    return { bids: side(below, -1), asks: side(below + 1, 1) };
  }

  private worth(record: InstrumentRecord, at: number): Worth {
    const time = Math.min(at, record.expiration_timestamp);
    const factor = this.factorAt(record.instrument_name, time);
    const worth = this.ruledWorth(record, time);
    return factor === 1 ? worth : { ...worth, price: worth.price * factor };
  }

  private ruledWorth(record: InstrumentRecord, time: number): Worth {
    const index = this.indexPrice(record.price_index, time);
    const years = (record.expiration_timestamp - time) / YEAR;
    if (record.kind === 'spot') return { price: index };
    if (record.kind === 'future') {
      const premium = 0.0003 * Math.sin((time - this.start) / 120000 + seedOf(record.instrument_name));
      return {
        price: index * (record.instrument_name.endsWith('-PERPETUAL') ? 1 + premium : Math.exp(INTEREST * years)),
      };
    }
    if (record.kind === 'option') {
      const { strike = 1, option_type } = record;
      const underlying = index * Math.exp(INTEREST * years);
      const distance = Math.log(strike / underlying);
      const volatility = this.volatility(record.base_currency, time) * (1 - 0.1 * distance + 0.8 * distance ** 2);
      const { price, greeks } = optionPrice({
        forward: underlying,
        strike,
        years,
        volatility,
        isCall: option_type === 'call',
      });
      const isInCoins = this.isInCoins(record);
      return { price: isInCoins ? price / underlying : price, underlying, volatility, greeks: roundGreeks(greeks) };
    }
    const total: Worth = { price: 0, greeks: { delta: 0, gamma: 0, vega: 0, theta: 0, rho: 0 } };
    const combo = this.listing.combos.get(record.instrument_name) ?? this.closedCombos.get(record.instrument_name);
    for (const leg of combo?.legs ?? []) {
      const { price, greeks } = this.worth(this.instrument(leg.instrument_name), time);
      total.price += price * leg.amount;
      if (!(greeks && total.greeks)) continue;
      for (const name of ['delta', 'gamma', 'vega', 'theta', 'rho'] as const)
        total.greeks[name] += greeks[name] * leg.amount;
    }
    if (record.kind === 'future_combo') return { price: total.price };
    return { price: total.price, greeks: total.greeks && roundGreeks(total.greeks) };
  }

  /** Inverse options are priced in the coin itself. */
  private isInCoins(record: InstrumentRecord): boolean {
    return record.quote_currency === record.base_currency;
  }

  private exactIndex(indexName: string, time: number): number {
    const [base = '', quote = ''] = indexName.toUpperCase().split('_');
    return base.endsWith('ZIVX')
      ? this.volatility(base.slice(0, -4), time) * 100 * this.factorAt(base, time)
      : this.dollars(base, time) / (this.dollars(quote, time) || Number.POSITIVE_INFINITY);
  }

  private dollars(currency: string, time: number): number {
    const coin = coinOf(currency);
    if (!coin) return 0;
    const moved = coin.volatility && coin.volatility * walk(seedOf(currency), time - this.start);
    return coin.price * Math.exp(moved) * this.factorAt(currency, time);
  }

  private factorAt(key: string, time: number): number {
    return this.factors.get(key)?.findLast(({ from }) => from <= time)?.factor ?? 1;
  }

  private rounded(record: InstrumentRecord, price: number): number {
    return round(price, decimalsOf(record.tick_size) + 1);
  }

  private onTick(record: InstrumentRecord, price: number): number {
    const tick = tickAt(record, price);
    return round(Math.round(price / tick) * tick, 10);
  }

  private openInterest(record: InstrumentRecord): number {
    const lots = 1000 + Math.floor(chance(seedOf(record.instrument_name), 1) * 9000);
    return round(lots * record.min_trade_amount * lotSize(record), 8);
  }

  private dayVolume(record: InstrumentRecord): { volume: number; volume_usd: number } {
    const now = this.now();
    const amount =
      this.openInterest(record) * (0.5 + chance(seedOf(record.instrument_name), Math.floor(now / HOUR)) / 10);
    const base = this.dollars(record.base_currency, now) || this.indexPrice(record.price_index, now);
    const isInDollars =
      record.future_type === 'reversed' || (record.kind === 'future_combo' && record.quote_currency === 'USD');
    return {
      volume: round(isInDollars ? amount / base : amount, 4),
      volume_usd: round(isInDollars ? amount : amount * base, 2),
    };
  }

  private stats(record: InstrumentRecord, mark: number): TickerRecord['stats'] {
    const name = record.instrument_name;
    const now = this.now();
    let day = this.dayStats.get(name);
    if (!day || day.until <= now || day.until > now + 60000) {
      const prices = Array.from({ length: 25 }, (_, hours) => this.markPrice(name, now - (24 - hours) * HOUR));
      const stats = {
        first: prices[0] ?? mark,
        high: Math.max(...prices),
        low: Math.min(...prices),
        ...this.dayVolume(record),
      };
      day = { until: now + 60000, stats };
      this.dayStats.set(name, day);
    }
    const { first, high, low, ...volumes } = day.stats;
    return {
      high: Math.max(high ?? mark, mark),
      low: Math.min(low ?? mark, mark),
      ...volumes,
      price_change: first ? round(((mark - first) / Math.abs(first)) * 100, 2) : null,
    };
  }
}

export function round(value: number, decimals: number): number {
  const rounded = Number(value.toFixed(decimals));
  return rounded === 0 ? 0 : rounded;
}

function roundGreeks(greeks: Greeks): Greeks {
  return {
    delta: round(greeks.delta, 5),
    gamma: round(greeks.gamma, 5),
    vega: round(greeks.vega, 5),
    theta: round(greeks.theta, 5),
    rho: round(greeks.rho, 5),
  };
}

/** How many smallest amounts a usual order has. */
function lotSize(record: InstrumentRecord): number {
  return record.kind === 'option' || record.kind === 'option_combo' ? 1 : 100;
}

/** Time between two moments at which the market may trade an instrument. */
function tradeInterval(record: InstrumentRecord): number {
  if (record.instrument_name.endsWith('-PERPETUAL')) return 1000;
  if (record.kind === 'option' || record.kind === 'option_combo') return 5 * 60 * 1000;
  return 10 * 1000;
}
