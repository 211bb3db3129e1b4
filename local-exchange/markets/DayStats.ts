/*
 * Makes up the 24-hour statistics of instruments from simulated prices and from random numbers
 * seeded with their names; no trades are counted. The price range comes from hourly marks and the
 * volume from the open interest. Both are kept for a minute per instrument, and the caller's
 * current mark is applied to them on each call.
 */
import type { DayStatsRecord, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import { coinOf } from './currencies.ts';
import type { Indexes } from './Indexes.ts';
import type { Instruments } from './Instruments.ts';
import type { MarketTime } from './MarketTime.ts';
import type { PriceOverrides } from './PriceOverrides.ts';
import type { Prices } from './Prices.ts';
import { round } from './round.ts';
import { lotSize } from './steps.ts';
import { randomAt, seedOf } from './walk.ts';

const HOUR = 3600 * 1000;
const CACHE_MS = 60 * 1000;

type Volumes = { currency: string; futures_volume: number; calls_volume: number; puts_volume: number };

/**
 * The part that can be cached. The price change depends on the current mark, so the first price is
 * kept instead.
 */
type Day = Omit<DayStatsRecord, 'price_change'> & { first: number };

/** 24-hour statistics and open interest. */
export class DayStats {
  private readonly time: MarketTime;
  private readonly overrides: PriceOverrides;
  private readonly instruments: Instruments;
  private readonly indexes: Indexes;
  private readonly prices: Prices;
  private readonly days = new Map<string, { until: number; steps: number; day: Day }>();

  constructor(time: MarketTime, overrides: PriceOverrides, instruments: Instruments, indexes: Indexes, prices: Prices) {
    this.time = time;
    this.overrides = overrides;
    this.instruments = instruments;
    this.indexes = indexes;
    this.prices = prices;
  }

  /**
   * The mark may have left the cached range, so it widens high and low. From 200 to 210 the change
   * is 5 percent. Dividing by the absolute value keeps the sign right for negative prices, and a
   * first price of 0 gives null.
   */
  of(record: InstrumentRecord, mark: number): DayStatsRecord {
    const { first, high, low, ...volumes } = this.dayOf(record, mark);
    return {
      high: Math.max(high ?? mark, mark),
      low: Math.min(low ?? mark, mark),
      ...volumes,
      price_change: first ? round(((mark - first) / Math.abs(first)) * 100, 2) : null,
    };
  }

  /**
   * Depends only on the record, so it stays the same over time. A random value of 0.5 gives 1000 +
   * 4500 = 5500 lots.
   */
  openInterest(record: InstrumentRecord): number {
    const lots = 1000 + Math.floor(randomAt(seedOf(record.instrument_name), 1) * 9000);
    return round(lots * record.min_trade_amount * lotSize(record), 8);
  }

  /** 24-hour volumes by currency, in units of that currency. */
  volumes(): Volumes[] {
    const sums = new Map<string, Volumes>();
    for (const record of this.instruments.all()) {
      // Combos are left out of the sums.
      if (record.kind !== 'future' && record.kind !== 'option') continue;
      if (!coinOf(record.base_currency)) continue;
      const currency = record.base_currency;
      const sum = sums.get(currency) ?? { currency, futures_volume: 0, calls_volume: 0, puts_volume: 0 };
      const member =
        record.kind === 'future' ? 'futures_volume' : record.option_type === 'call' ? 'calls_volume' : 'puts_volume';
      sum[member] = round(sum[member] + this.volume(record).volume, 4);
      sums.set(currency, sum);
    }
    return [...sums.values()];
  }

  private dayOf(record: InstrumentRecord, mark: number): Day {
    const name = record.instrument_name;
    const now = this.time.now();
    const known = this.days.get(name);
    // The second check drops entries made at a later time than now, in case the market's time was
    // set back.
    const isCurrent = known && known.until > now && known.until <= now + CACHE_MS;
    // A new price override changes the marks, so it must not wait for the minute to end.
    if (isCurrent && known.steps === this.overrides.count) return known.day;
    // 25 marks include both ends: the first is 24 hours old, the last is from now.
    const prices = Array.from({ length: 25 }, (_, hours) => this.prices.mark(name, now - (24 - hours) * HOUR));
    const day = {
      first: prices[0] ?? mark,
      high: Math.max(...prices),
      low: Math.min(...prices),
      ...this.volume(record),
    };
    this.days.set(name, { until: now + CACHE_MS, steps: this.overrides.count, day });
    return day;
  }

  /**
   * A little over half of the open interest, changing with the hour: a random value of 0.4 gives
   * 54 percent.
   */
  private volume(record: InstrumentRecord): { volume: number; volume_usd: number } {
    const now = this.time.now();
    const amount =
      this.openInterest(record) * (0.5 + randomAt(seedOf(record.instrument_name), Math.floor(now / HOUR)) / 10);
    // `dollars` gives 0 for an unknown currency, and the index price takes its place.
    const base = this.indexes.dollars(record.base_currency) || this.indexes.price(record.price_index);
    // These amounts are in dollars already. At a base price of 50000, an amount of 100000 is a
    // volume of 2, while for others an amount of 2 is worth 100000 dollars.
    const isInDollars =
      record.future_type === 'reversed' || (record.kind === 'future_combo' && record.quote_currency === 'USD');
    return {
      volume: round(isInDollars ? amount / base : amount, 4),
      volume_usd: round(isInDollars ? amount : amount * base, 2),
    };
  }
}
