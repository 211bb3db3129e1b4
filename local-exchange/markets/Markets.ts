import type { Clock } from '../Clock.ts';
import { Books } from './Books.ts';
import { DayStats } from './DayStats.ts';
import { Indexes } from './Indexes.ts';
import { Instruments } from './Instruments.ts';
import type { ListingOptions } from './listInstruments.ts';
import { MarketTime } from './MarketTime.ts';
import { PriceOverrides } from './PriceOverrides.ts';
import { Prices } from './Prices.ts';
import { Tape } from './Tape.ts';
import { Tickers } from './Tickers.ts';

export type MarketOptions = Partial<ListingOptions>;

/**
 * The simulated markets. Prices, books and trades are functions of time that are calculated on request, so markets that
 * nobody watches cost nothing, and any moment of the past is available.
 */
export class Markets {
  readonly time: MarketTime;
  readonly instruments: Instruments;
  readonly indexes: Indexes;
  readonly prices: Prices;
  readonly books: Books;
  readonly tape: Tape;
  readonly dayStats: DayStats;
  readonly tickers: Tickers;

  constructor(clock: Clock, { strikes = 9, btcCombos = 1 }: MarketOptions = {}) {
    const overrides = new PriceOverrides();
    this.time = new MarketTime(clock);
    this.instruments = new Instruments(clock, { strikes, btcCombos });
    this.indexes = new Indexes(this.time, overrides);
    this.prices = new Prices(this.time, overrides, this.instruments, this.indexes);
    this.books = new Books(this.time, this.instruments, this.prices);
    this.tape = new Tape(this.time, this.instruments, this.indexes, this.prices, this.books);
    this.dayStats = new DayStats(this.time, overrides, this.instruments, this.indexes, this.prices);
    this.tickers = new Tickers(this);
  }
}
