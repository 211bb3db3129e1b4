/*
 * Calculates mark prices, greeks, volatility and perpetual funding from an instrument record and a
 * time, and keeps no results. A mark goes from the record to `fairValue`, which picks the model
 * for its kind, applies the instrument's override factor and leaves rounding to the caller. Combos
 * go back through `fairValue` for each leg. `set` writes to the overrides that these calculations
 * read, so a price set by hand shows up in the next calculation.
 */
import type { Greeks, InstrumentRecord, TickerRecord } from '../../src/api-client/types/instruments.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { coinOf } from './currencies.ts';
import type { Indexes } from './Indexes.ts';
import type { Instruments } from './Instruments.ts';
import type { MarketTime } from './MarketTime.ts';
import { optionPrice } from './optionPrice.ts';
import type { PriceOverrides } from './PriceOverrides.ts';
import { round } from './round.ts';
import { decimalsOf } from './steps.ts';
import { randomAt, seedOf } from './walk.ts';

const HOUR = 3600 * 1000;
const DAY = 24 * HOUR;
const YEAR = 365 * DAY;
/**
 * Yearly rate, compounded continuously. Dated futures and the forward prices of options both use
 * it, so an option's underlying agrees with the modelled future of the same index and expiry.
 */
export const INTEREST = 0.05;

/** Unrounded mark price in the quote currency, with greeks and volatility for options. */
export type FairValue = { price: number; underlying?: number; volatility?: number; greeks?: Greeks };

type Funding = Required<Pick<TickerRecord, 'current_funding' | 'funding_8h' | 'interest_value'>>;

/** Whether prices are quoted in the coin itself, as for inverse options. */
export const isInCoins = (record: InstrumentRecord) => record.quote_currency === record.base_currency;

/** Mark prices and funding. */
export class Prices {
  private readonly time: MarketTime;
  private readonly overrides: PriceOverrides;
  private readonly instruments: Instruments;
  private readonly indexes: Indexes;

  constructor(time: MarketTime, overrides: PriceOverrides, instruments: Instruments, indexes: Indexes) {
    this.time = time;
    this.overrides = overrides;
    this.instruments = instruments;
    this.indexes = indexes;
  }

  mark(name: string, time = this.time.now()): number {
    const record = this.instruments.find(name);
    return this.rounded(record, this.fairValue(record, time).price);
  }

  /** Rounds a mark price to one decimal more than the tick size has. */
  rounded(record: InstrumentRecord, price: number): number {
    return round(price, decimalsOf(record.tick_size) + 1);
  }

  /** Sets the price of an index ("btc_usd") or an instrument. It keeps moving from there. */
  set(name: string, price: number): void {
    const time = this.time.now();
    const isIndex = /^[a-z]+_[a-z]+$/.test(name);
    // An index is stored under its upper-case base currency, "btc_usd" as "BTC", so indexes with
    // the same base share one override.
    const key = isIndex ? (name.split('_')[0] ?? '').toUpperCase() : this.instruments.find(name).instrument_name;
    const present = isIndex ? this.indexes.exact(name, time) : this.fairValue(this.instruments.find(name), time).price;
    // The new price is divided by the present one, so neither may be zero or NaN.
    if (!(present && price)) throw new ExchangeError(-32602, 'Invalid params', { param: 'price' });
    // Only the ratio is stored. Setting 110000 when the price is 100000 adds a change of 1.1,
    // which `add` multiplies with the factor already in force.
    this.overrides.add(key, time, price / present);
  }

  fairValue(record: InstrumentRecord, at: number): FairValue {
    // After expiry the price stays what it was at expiry, and the remaining lifetime used below
    // cannot become negative.
    const time = Math.min(at, record.expiration_timestamp);
    const factor = this.overrides.factorAt(record.instrument_name, time);
    const fairValue = this.modelValue(record, time);
    // The factor scales the price alone. Underlying, volatility and greeks remain those of the
    // model.
    return factor === 1 ? fairValue : { ...fairValue, price: fairValue.price * factor };
  }

  /**
   * Funding of a perpetual: a sine wave with a period of one day around a small positive rate. `interest_value` is the
   * accumulated funding of one unit of size, in the settlement currency.
   */
  funding(record: InstrumentRecord, time: number): Funding {
    const phase = randomAt(seedOf(record.instrument_name), 0) * 2 * Math.PI;
    const angle = (at: number) => (2 * Math.PI * at) / DAY + phase;
    // Integral of the funding rate over time, so the difference between two moments gives what
    // accumulated between them without stepping through the interval. Its slope must stay equal to
    // the `current_funding` formula below.
    const sum = (at: number) => 0.00004 * at + (0.0001 * DAY * Math.sin(angle(at))) / (2 * Math.PI);
    const price = coinOf(record.base_currency)?.price ?? 1;
    // The current rate swings between -0.00006 and 0.00014, and `funding_8h` is its mean over the
    // last eight hours. Accumulation counts from 30 days before the market's start.
    return {
      current_funding: round(0.00004 + 0.0001 * Math.cos(angle(time)), 8),
      funding_8h: round((sum(time) - sum(time - 8 * HOUR)) / (8 * HOUR), 8),
      interest_value:
        (sum(time) - sum(this.time.start - 30 * DAY)) * (record.future_type === 'linear' ? price : 1 / price),
    };
  }

  private modelValue(record: InstrumentRecord, time: number): FairValue {
    const index = this.indexes.price(record.price_index, time);
    if (record.kind === 'spot') return { price: index };
    if (record.kind === 'future') return { price: index * this.premium(record, time) };
    if (record.kind === 'option') return this.optionValue(record, index, time);
    // What remains are combos. Leg amounts are signed: amounts 1 and -1 at prices 0.05 and 0.03
    // give 0.02. Legs are priced with their own overrides, so setting a leg's price moves the
    // combo too.
    const total: FairValue = { price: 0, greeks: { delta: 0, gamma: 0, vega: 0, theta: 0, rho: 0 } };
    for (const leg of this.instruments.legsOf(record.instrument_name)) {
      const { price, greeks } = this.fairValue(this.instruments.find(leg.instrument_name), time);
      total.price += price * leg.amount;
      // Legs without greeks, such as futures, add only their price.
      if (!(greeks && total.greeks)) continue;
      for (const name of ['delta', 'gamma', 'vega', 'theta', 'rho'] as const)
        total.greeks[name] += greeks[name] * leg.amount;
    }
    if (record.kind === 'future_combo') return { price: total.price };
    return { price: total.price, greeks: total.greeks && roundGreeks(total.greeks) };
  }

  /** Price of a future as a multiple of its index. */
  private premium(record: InstrumentRecord, time: number): number {
    if (!record.instrument_name.endsWith('-PERPETUAL')) {
      // Half a year before expiry this is exp(0.025), about 1.025. It shrinks to 1 at expiry,
      // where the future meets its index.
      return Math.exp((INTEREST * (record.expiration_timestamp - time)) / YEAR);
    }
    // A perpetual stays within 0.03% of its index and swings around it about every 12.6 minutes.
    // The seed shifts the wave for each instrument.
    return 1 + 0.0003 * Math.sin((time - this.time.start) / 120000 + seedOf(record.instrument_name));
  }

  private optionValue(record: InstrumentRecord, index: number, time: number): FairValue {
    const { strike = 1, option_type } = record;
    const years = (record.expiration_timestamp - time) / YEAR;
    const underlying = index * Math.exp(INTEREST * years);
    const distance = Math.log(strike / underlying);
    // Volatility smile around the forward price, where the distance is 0. A strike 20% above it
    // gets about 1.008 times the base volatility, one 20% below about 1.062 times.
    const volatility = this.indexes.volatility(record.base_currency, time) * (1 - 0.1 * distance + 0.8 * distance ** 2);
    const { price, greeks } = optionPrice({
      forward: underlying,
      strike,
      years,
      volatility,
      isCall: option_type === 'call',
    });
    // The model works in the quote unit of the index. For inverse options the price is divided by
    // the forward, so 5000 at a forward of 100000 becomes 0.05, while the greeks are not
    // converted.
    return {
      price: isInCoins(record) ? price / underlying : price,
      underlying,
      volatility,
      greeks: roundGreeks(greeks),
    };
  }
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
