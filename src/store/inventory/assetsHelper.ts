/*
 * Sorts the flat list of instruments into the lookup tables of the inventory in a single pass.
 * Dropped options are skipped first, so they leave no trace in strikes or currencies either.
 * Strikes and currency codes are collected unordered and sorted once at the end.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments';
import type { InventoryState } from './InventoryState';

type InstrumentFields = Pick<
  InventoryState,
  | 'instruments'
  | 'futures'
  | 'options'
  | 'spots'
  | 'optionExpirations'
  | 'settlementCurrencySymbols'
  | 'tradeCurrencySymbols'
>;

/** Pairs of which the exchange still lists options that it no longer trades. */
const PAIRS_WITH_DEAD_OPTIONS = ['BTC_USDC', 'ETH_USDC', 'AVAX_USDC', 'TRX_USDC'];

/**
 * An inactive ETH_USDC-27JUN25-3000-C is dropped, while an inactive BTC option or
 * ETH_USDC-PERPETUAL stays.
 */
const isDeadOption = ({ kind, is_active, instrument_name }: InstrumentRecord): boolean =>
  !is_active && kind === 'option' && PAIRS_WITH_DEAD_OPTIONS.includes(instrument_name.split('-', 1)[0] ?? '');

/** Derives the inventory's fields from the list of instruments. */
export function assetsHelper(records: readonly InstrumentRecord[]): InstrumentFields {
  const fields: InstrumentFields = {
    instruments: {},
    futures: {},
    options: {},
    spots: {},
    optionExpirations: {},
    settlementCurrencySymbols: [],
    tradeCurrencySymbols: [],
  };
  const settlementCurrencies = new Set<string>();
  const tradeCurrencies = new Set<string>();

  // Parsing the full names of thousands of options would delay the app's start
  const addStrike = (record: InstrumentRecord) => {
    const [key = '', expiry = ''] = record.instrument_name.split('-', 2);
    const [expiration = ''] = expiry.split('_', 1);
    const expirations = fields.optionExpirations[key] ?? {};
    const strikes = expirations[expiration] ?? [];
    // A put adds no strike, but its expiry still gets a list: BTC-7JUN25-50000-P alone gives BTC
    // an empty 7JUN25.
    if (record.option_type === 'call') strikes.push(Number(record.strike));
    expirations[expiration] = strikes;
    fields.optionExpirations[key] = expirations;
  };

  for (const record of records) {
    if (isDeadOption(record)) continue;
    const name = record.instrument_name;
    // Stored before the kind is checked, so a record of another kind, such as a future spread, is
    // found here only.
    fields.instruments[name] = record;
    if (record.kind === 'option') {
      fields.options[name] = record;
      settlementCurrencies.add(record.settlement_currency);
      addStrike(record);
    } else if (record.kind === 'future') {
      fields.futures[name] = record;
      settlementCurrencies.add(record.settlement_currency);
    } else if (record.kind === 'spot') {
      fields.spots[name] = record;
      tradeCurrencies.add(record.counter_currency).add(record.base_currency);
    }
  }

  for (const expirations of Object.values(fields.optionExpirations)) {
    // Without the comparator, numbers are sorted as text and 100000 would come before 50000.
    for (const strikes of Object.values(expirations)) strikes.sort((a, b) => a - b);
  }
  fields.settlementCurrencySymbols = [...settlementCurrencies].sort();
  // With ETH_USDT as the only spot pair and options settled in BTC and USDC, this gives BTC, ETH,
  // USDC, USDT.
  fields.tradeCurrencySymbols = [...new Set([...tradeCurrencies, ...settlementCurrencies])].sort();
  return fields;
}
