/*
 * Builds the whole market for one moment in time: `listInstruments` gets the expiries after `now`,
 * describes each underlying pair as a `Family`, and passes the families to helpers that fill two
 * maps. All instruments go through `add`, which derives ticks and sizes from the family's prices.
 * Combos go into both maps under the same name, as an instrument and as a list of legs. Prices
 * come from `coinOf`, with 1 for a coin that it doesn't find.
 */
import type { ComboRecord, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import { getComboLegsFromInstrumentName } from '../../src/model/combos/comboNames.ts';
import { coinOf } from './currencies.ts';
import { type Expiry, expiriesAfter } from './expiries.ts';
import { nameOptionCombos, type StrikesOfExpiry, strikeText } from './nameOptionCombos.ts';
import { powerOfTen, roundStep } from './steps.ts';

export type Listing = { instruments: Map<string, InstrumentRecord>; combos: Map<string, ComboRecord> };

/**
 * `price` is in the quote currency and sets ticks and strikes; `dollars` is the price of the base
 * coin alone and sets minimum amounts in `add`. They differ for pairs such as ETH_BTC.
 */
type Family = { name: string; base: string; quote: string; isLinear: boolean; price: number; dollars: number };

const FOREVER = Date.UTC(3000, 0, 1, 8);
const DAY = 24 * 3600 * 1000;
const YEAR = 365 * DAY;
const FAR = 45 * DAY;

/** Distance between strikes. It grows with the time to expiry, so that the strikes cover the likely price range. */
function strikeStep({ base, price }: Family, ms: number): number {
  // Half the usual move until expiry, capped at 2.5% of the price up to 45 days and at 10% beyond.
  // At a price of 100,000 and a volatility of 0.5, one day gives about 1,309, rounded down to
  // 1,000; a week gives 3,462, capped at 2,500.
  const usualMove = (coinOf(base)?.volatility ?? 0.5) * Math.sqrt(ms / YEAR);
  return roundStep(price * Math.min(ms > FAR ? 0.1 : 0.025, usualMove / 2), [5, 2.5, 1]);
}

export type ListingOptions = {
  /** Number of strikes per option expiry. 9 result in about 800 instruments, 18 in about 1,300. */
  strikes: number;
  /** Number of BTC combos per strategy and expiry, limited by the strikes. Other currencies have one. */
  btcCombos: number;
};

/** The instruments that are listed at a given time. */
export function listInstruments(now: number, { strikes, btcCombos }: ListingOptions): Listing {
  const listing: Listing = { instruments: new Map(), combos: new Map() };
  const expiries = expiriesAfter(now);
  const add = (
    family: Family,
    record: Partial<InstrumentRecord> & Pick<InstrumentRecord, 'instrument_name' | 'kind'>,
  ) => {
    const { base, quote, isLinear, price, dollars } = family;
    const tick = roundStep(price * 9e-6);
    // For linear contracts, 20 dollars' worth rounded down to a power of ten: at 100,000 dollars,
    // 20 / 100,000 = 0.0002 becomes 0.0001. The others get a fixed 10 or 1.
    const amount = isLinear ? powerOfTen(Math.floor(Math.log10(20 / dollars))) : price > 10000 ? 10 : 1;
    // The record is spread last, so that callers can override these defaults, as options do with
    // the quote currency and the ticks.
    listing.instruments.set(record.instrument_name, {
      base_currency: base,
      quote_currency: quote,
      counter_currency: quote,
      settlement_currency: isLinear ? quote : base,
      settlement_period: 'month',
      price_index: `${base}_${quote}`.toLowerCase(),
      expiration_timestamp: FOREVER,
      tick_size: tick,
      tick_size_steps: [],
      min_trade_amount: amount,
      contract_size: amount,
      block_trade_tick_size: tick,
      block_trade_min_trade_amount: roundStep(record.kind === 'spot' ? 200000 / dollars : 200000),
      is_active: true,
      ...record,
    });
  };
  const addCombo = (name: string, legs: ComboRecord['legs'], end: number) =>
    listing.combos.set(name, {
      id: name,
      state: 'active',
      creation_timestamp: end - 90 * 24 * 3600 * 1000,
      state_timestamp: end - 90 * 24 * 3600 * 1000,
      legs,
    });

  const addFutures = (family: Family, dates: Expiry[]) => {
    const future_type = family.isLinear ? 'linear' : 'reversed';
    add(family, {
      instrument_name: `${family.name}-PERPETUAL`,
      kind: 'future',
      future_type,
      settlement_period: 'perpetual',
    });
    for (const { code, timestamp, period } of dates) {
      add(family, {
        instrument_name: `${family.name}-${code}`,
        kind: 'future',
        future_type,
        settlement_period: period,
        expiration_timestamp: timestamp,
      });
    }
    // A spread of each expiry with the perpetual, and one with the previous expiry
    const near = ['PERP', ...dates.map(({ code }) => code)];
    dates.forEach(({ code, timestamp, period }, index) => {
      // `near` is one ahead of `dates`, so `near[index]` is the previous expiry. For the first
      // date it is PERP again, and the set keeps that spread from being added twice.
      for (const other of new Set(['PERP', near[index] ?? 'PERP'])) {
        const instrument_name = `${family.name}-FS-${code}_${other}`;
        // The spread ends with its nearer leg. The perpetual has no expiry, so there the dated
        // future decides.
        const end = other === 'PERP' ? timestamp : (dates[index - 1]?.timestamp ?? timestamp);
        add(family, { instrument_name, kind: 'future_combo', settlement_period: period, expiration_timestamp: end });
        const short = `${family.name}-${other === 'PERP' ? 'PERPETUAL' : other}`;
        addCombo(
          instrument_name,
          [
            { instrument_name: `${family.name}-${code}`, amount: 1 },
            { instrument_name: short, amount: -1 },
          ],
          end,
        );
      }
    });
  };

  const addOptions = (family: Family, dates: Expiry[], combosOfEach = 1) => {
    const { name, base, quote, isLinear, price } = family;
    // Rounded up to a power of ten here, unlike in `add`: at a price of 150, 1000 / 150 = 6.7
    // becomes 10.
    const amount = isLinear ? powerOfTen(Math.ceil(Math.log10(1000 / price))) : price > 10000 ? 0.1 : 1;
    const tick = isLinear ? roundStep(price * 4.5e-4) : 0.0001;
    const shared = {
      quote_currency: isLinear ? quote : base,
      tick_size: tick,
      tick_size_steps: isLinear ? [] : [{ above_price: 0.005, tick_size: 0.0005 }],
      min_trade_amount: amount,
      contract_size: isLinear ? amount : 1,
      block_trade_tick_size: isLinear ? tick : 0.0001,
      block_trade_min_trade_amount: roundStep(100000 / price),
    };
    const withCombos: (Expiry & StrikesOfExpiry)[] = [];
    for (const expiry of dates) {
      const { code, timestamp, period } = expiry;
      const step = strikeStep(family, timestamp - now);
      const middle = Math.round(price / step);
      // Starts at one step at least, so that no strike is zero or negative. With a price of
      // 100,000, a step of 2,500 and 9 strikes, `middle` is 40 and `low` is 36, which lists 90,000
      // to 110,000.
      const low = Math.max(1, middle - Math.floor(strikes / 2));
      // `toPrecision` removes floating-point noise, which would otherwise end up in the instrument
      // names.
      const listed = Array.from({ length: strikes }, (_, index) => Number(((low + index) * step).toPrecision(8)));
      // `middle - low` is the index of the strike nearest to the price. It is smaller than half
      // the count when `low` was raised to 1.
      if (period !== 'day') withCombos.push({ ...expiry, strikes: listed, atPrice: middle - low });
      const dated = { ...shared, settlement_period: period, expiration_timestamp: timestamp };
      for (const strike of listed) {
        for (const [letter, option_type] of [
          ['C', 'call'],
          ['P', 'put'],
        ] as const) {
          const instrument_name = `${name}-${code}-${strikeText(strike)}-${letter}`;
          add(family, { ...dated, instrument_name, kind: 'option', strike, option_type });
        }
      }
    }
    for (const { name: rest, end } of nameOptionCombos(withCombos, combosOfEach)) {
      const instrument_name = `${name}-${rest}`;
      const dated = { ...shared, settlement_period: end.period, expiration_timestamp: end.timestamp };
      add(family, { ...dated, instrument_name, kind: 'option_combo' });
      // The legs are read back from the full name, so the family's name has to be in front of it.
      // When the parser returns nothing, the combo has no legs.
      addCombo(instrument_name, getComboLegsFromInstrumentName(instrument_name) ?? [], end.timestamp);
    }
  };

  const family = (base: string, quote = 'USD'): Family => ({
    name: quote === 'USD' ? base : `${base}_${quote}`,
    base,
    quote,
    isLinear: quote !== 'USD',
    price: (coinOf(base)?.price ?? 1) / (coinOf(quote)?.price ?? 1),
    dollars: coinOf(base)?.price ?? 1,
  });
  const weeks = expiries.filter(({ period }) => period !== 'day');
  const ends = expiries.filter(({ period }) => period === 'month');

  // These are settled in the coin itself. Daily expiries get options but no futures.
  for (const base of ['BTC', 'ETH']) {
    addFutures(family(base), weeks);
    addOptions(family(base), expiries, base === 'BTC' ? btcCombos : 1);
  }
  for (const base of ['BTC', 'ETH', 'SOL', 'XRP', 'BNB', 'PAXG']) {
    const linear = family(base, 'USDC');
    addFutures(linear, base === 'BTC' || base === 'ETH' ? ends.slice(0, 1) : []);
    if (base === 'BTC' || base === 'SOL' || base === 'XRP') addOptions(linear, weeks.slice(0, 3));
  }
  for (const pair of [
    'BTC_USDC',
    'ETH_USDC',
    'SOL_USDC',
    'XRP_USDC',
    'BNB_USDC',
    'PAXG_USDC',
    'STETH_USDC',
    'USDE_USDC',
    'USYC_USDC',
    'EURR_USDC',
    'BTC_USDT',
    'ETH_USDT',
    'USDC_USDT',
    'ETH_BTC',
    'STETH_ETH',
    'PAXG_BTC',
  ]) {
    const [base = '', quote] = pair.split('_');
    add(family(base, quote), { instrument_name: pair, kind: 'spot', settlement_period: 'immediate' });
  }
  for (const { code, timestamp, period } of ends.slice(0, 1)) {
    add(
      { name: 'BTCZIVX_USDC', base: 'BTCZIVX', quote: 'USDC', isLinear: true, price: 50, dollars: 50 },
      {
        instrument_name: `BTCZIVX_USDC-${code}`,
        kind: 'future',
        future_type: 'linear',
        settlement_period: period,
        expiration_timestamp: timestamp,
      },
    );
  }
  return listing;
}
