/*
 * Answers requests for public market data from the shared `markets`: instruments, tickers, index
 * prices, combos, expiries and insurance figures. Filters by kind and currency are built on
 * `matches`, so 'any', pairs and combos mean the same everywhere, except that expiries compare the
 * currency with the start of the instrument's name. The insurance figures aren't stored, but
 * computed for each day on request.
 */
import type { IndexNameRecord } from '../../src/api-client/methods/market.ts';
import type { ComboRecord, InstrumentRecord, TickerRecord } from '../../src/api-client/types/instruments.ts';
import type { InsuranceDataEntry } from '../../src/api-client/types/records.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { coinOf, currencies } from '../markets/currencies.ts';
import { round } from '../markets/round.ts';
import { randomAt, seedOf } from '../markets/walk.ts';
import type { MethodTable } from './MethodTable.ts';

const DAY = 24 * 3600 * 1000;

/** Currencies, instruments, combos, tickers and other public data. */
export function marketMethods({ markets, clock }: Exchange): MethodTable {
  const matches = (
    record: InstrumentRecord,
    { currency = 'any', kind = 'any' }: { currency?: string; kind?: string },
  ) => {
    // Kinds of combos are told by their ending: 'combo' finds both 'future_combo' and
    // 'option_combo', while either full name finds just its own.
    const isKind = kind === 'any' || record.kind === kind || (kind === 'combo' && record.kind.endsWith('combo'));
    // An instrument with base BTC, counter currency USD and settlement in USDC is found by 'BTC',
    // 'USDC' and 'BTC_USD', but not by 'USD' alone. Case matters.
    const ofCurrency = [
      record.base_currency,
      record.settlement_currency,
      `${record.base_currency}_${record.counter_currency}`,
    ];
    return isKind && (currency === 'any' || ofCurrency.includes(currency));
  };
  const list = (filter: { currency?: string; kind?: string }) =>
    markets.instruments.all().filter((record) => matches(record, filter));

  return {
    'public/test': () => ({ version: '2.0' }),
    'public/get_time': () => clock.now(),
    'public/get_currencies': () => currencies,
    'public/get_instruments': (filter: { currency?: string; kind?: string }) => list(filter),
    'public/get_instrument': (params: { instrument_name: string }) => markets.instruments.find(params.instrument_name),
    'public/ticker': (params: { instrument_name: string }): TickerRecord => markets.tickers.of(params.instrument_name),

    'public/tickers_by_currency': (filter: { currency: string; kind?: string }): TickerRecord[] =>
      list(filter).map(({ instrument_name }) => markets.tickers.of(instrument_name)),

    'public/get_index_price_names': ({ extended }: { extended?: boolean }): IndexNameRecord[] | string[] => {
      const names = markets.instruments.indexNames();
      if (!extended) return names;
      // Collects the indexes that have at least one combo of this kind, so the flags below follow
      // from the combos that exist.
      const withKind = (kind: string) => new Set(list({ kind }).map(({ price_index }) => price_index));
      const futures = withKind('future_combo');
      const options = withKind('option_combo');
      return names.map((name) => ({
        name,
        future_combo_creation_enabled: futures.has(name),
        option_combo_creation_enabled: options.has(name),
      }));
    },
    'public/get_supported_index_names': () => markets.instruments.indexNames(),

    'public/get_index_price': ({ index_name }: { index_name: string }) => {
      const index_price = markets.indexes.price(index_name);
      // A price of zero is treated like a missing one.
      if (!index_price) throw new ExchangeError(-32602, 'Invalid params', { param: 'index_name', reason: 'unknown' });
      return { index_price, estimated_delivery_price: index_price };
    },

    'public/get_combo_details': ({ combo_id }: { combo_id: string }): ComboRecord => {
      const combo = markets.instruments.combos.get(combo_id);
      if (!combo) throw new ExchangeError(13020, 'not_found', { param: 'combo_id' });
      return combo;
    },
    'public/get_combos': ({ currency }: { currency: string }): ComboRecord[] =>
      [...markets.instruments.combos.values()].filter(({ id }) => matches(markets.instruments.find(id), { currency })),

    /** Expiry codes by currency or pair and by kind, earliest first. */
    'public/get_expirations': (params: { kind?: string; currency?: string; currency_pair?: string }) => {
      // A pair takes precedence over a currency. With neither, expiries of all families are
      // returned.
      const currency = params.currency_pair ?? params.currency ?? 'any';
      const codes: Record<string, Set<string>> = {};
      // Sorted before grouping, because sets keep the order of insertion: that is what puts the
      // earliest code first.
      const dated = list({ kind: params.kind })
        .filter(({ kind }) => kind === 'future' || kind === 'option')
        .sort((a, b) => a.expiration_timestamp - b.expiration_timestamp);
      for (const { instrument_name, kind } of dated) {
        // 'BTC-27JUN25-100000-C' gives the family 'BTC' and the code '27JUN25'. The rest is
        // dropped, so all strikes of one expiry share a code.
        const [family, code = ''] = instrument_name.split('-');
        // Names are in upper case, so a request for 'btc_usdc' finds the family 'BTC_USDC'.
        if (currency !== 'any' && family !== currency.toUpperCase()) continue;
        // The set drops repeated codes. It is created with the first code, so a kind without any
        // is absent from the answer.
        codes[kind] = (codes[kind] ?? new Set()).add(code);
      }
      // Sets would turn into empty objects in JSON, hence the arrays.
      const lists = Object.fromEntries(Object.entries(codes).map(([kind, found]) => [kind, [...found]]));
      // The shape depends on the request: all families together give `{ future: [...] }`, but one
      // currency gives `{ btc: { future: [...] } }`.
      return currency === 'any' ? lists : { [currency.toLowerCase()]: lists };
    },

    'public/get_insurance_data': (params: { currency: string; count?: number; offset?: number }) => {
      const { currency, count = 10, offset = 0 } = params;
      const coin = coinOf(currency);
      // The history goes back 365 days. With an offset of 360, a count of 10 is cut to 5 days; an
      // offset of 400 would give -35, which becomes 0. An unknown currency gets an empty list
      // rather than an error.
      const days = coin ? Math.max(0, Math.min(count, 365 - offset, 365)) : 0;
      const today = Math.floor(clock.now() / DAY);
      const data = Array.from({ length: days }, (_, index): InsuranceDataEntry => {
        // Days are counted from the epoch and run backwards, so index 0 without an offset is
        // today. Multiplied by `DAY`, the number gives midnight UTC.
        const day = today - offset - index;
        // The balance depends on the day's number and the coin's price. Day 20123 gives 5e6 + 123
        // * 1000 = 5123000, which is 102.46 coins at a price of 50000.
        return {
          date: day * DAY,
          bankruptcies: Math.floor(randomAt(seedOf('bankruptcies'), day) * 4),
          balance: round((5e6 + (day % 1000) * 1000) / (coin?.price ?? 1), 4),
        };
      });
      return { data };
    },

    'public/list_affiliate_restricted_countries': () => ['USA', 'CAN', 'PRK'],
    'public/list_exempted_zone_countries': () => ['NLD', 'DEU', 'FRA'],
  };
}
