/*
 * Derives two views of the inventory for Block RFQs. The first groups one record per kind and pair
 * by RFQ currency, and the product options and currency pairs are both read from these groups. The
 * second nests the active instruments into trees by currency, base, expiry and strike. Each step
 * is memoized on the parts of the state that it reads, so a result keeps its identity until one of
 * those parts is replaced. The two views differ in one rule: the groups also count inactive
 * instruments, the trees don't.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import type { BlockRfqProductType } from '../../model/block-rfq/builderRecords';
import { getExpiryCode, getRfqCurrency } from '../../model/block-rfq/instrumentNames';
import { type BlockRfqInstrumentTree, NO_BASE } from '../../model/block-rfq/instrumentTree';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { Instruments } from '../inventory/InventoryState';
import type { RootState } from '../store';
import {
  futuresSelector,
  optionsSelector,
  settlementCurrencySymbolsSelector,
  spotsSelector,
} from './inventorySelectors';
import { EMPTY_LIST } from './pick';

/** A product that a leg can trade. `baseCurrency` is set if the product settles in a stablecoin. */
export type BlockRfqProductOption = { productType: BlockRfqProductType; baseCurrency?: string };

type ProductFilter = BlockRfqProductType | 'all';

const hasBaseCurrency = (currency: string): boolean => getCurrencySettings(currency).isStableCoin;

/**
 * Expiry and strike are left out on purpose of grouping: 200 calls and puts of one pair count as
 * the same here.
 */
const isOfSamePair = (a: InstrumentRecord, b: InstrumentRecord): boolean =>
  a.kind === b.kind && a.base_currency === b.base_currency && a.quote_currency === b.quote_currency;

/**
 * Instruments by the currency of their RFQs: one for each kind and pair, or a few if the exchange doesn't list them
 * next to each other.
 */
const byRfqCurrency = weakMapMemoize(
  (
    options: Instruments,
    futures: Instruments,
    spots: Instruments,
    settlementCurrencies: string[],
    filter: ProductFilter,
  ) => {
    // The keys must equal the product types, as the filter is used to index this object. Their
    // order is also the order in which products are listed: options, futures, spot.
    const lists = { options, futures, spot: spots };
    const wanted = filter === 'all' ? Object.values(lists) : [lists[filter]];
    const groups = new Map<string, InstrumentRecord[]>();
    let last: InstrumentRecord | undefined;
    for (const record of wanted.flatMap((instruments) => Object.values(instruments))) {
      // Skip quickly, as a pair has hundreds of options
      if (last && isOfSamePair(record, last)) continue;
      // Set before the checks below, so that a record they reject also stands for its neighbours,
      // and the rest of its run is skipped without parsing names.
      last = record;
      const currency = getRfqCurrency(record.instrument_name);
      if (ZolvantTypes.isZivxInstrument(record.instrument_name)) continue;
      // Spot pairs are exempt: they stay even if their RFQ currency is not a settlement currency.
      if (record.kind !== 'spot' && !settlementCurrencies.includes(currency)) continue;
      const group = groups.get(currency) ?? [];
      group.push(record);
      groups.set(currency, group);
    }
    return groups;
  },
);
/**
 * Hands over the single lists rather than the whole state, so that changes elsewhere in the store
 * still hit the cache.
 */
const byRfqCurrencySelector = (state: RootState, filter: ProductFilter) =>
  byRfqCurrency(
    optionsSelector(state),
    futuresSelector(state),
    spotsSelector(state),
    settlementCurrencySymbolsSelector(state),
    filter,
  );

/**
 * Any kind other than future and option counts as spot, which never carries a base currency.
 */
function toProductOption({ kind, base_currency }: InstrumentRecord, currency: string): BlockRfqProductOption {
  if (kind !== 'future' && kind !== 'option') return { productType: 'spot' };
  const productType = kind === 'future' ? 'futures' : 'options';
  // With a stablecoin the base is needed to tell products apart: USDC has futures on BTC and on
  // ETH. With BTC as the currency, the product type alone is enough.
  return hasBaseCurrency(currency) ? { productType, baseCurrency: base_currency } : { productType };
}

/**
 * The cache works because `groups` is itself a memoized result. Without a currency, every group
 * gets an entry.
 */
const productOptions = weakMapMemoize((groups: ReadonlyMap<string, InstrumentRecord[]>, currency?: string) => {
  const wanted = currency === undefined ? [...groups.keys()] : [currency];
  return Object.fromEntries(
    wanted.map((name) => {
      const options = new Map<string, BlockRfqProductOption>();
      for (const record of groups.get(name) ?? []) {
        const option = toProductOption(record, name);
        // Without a base the key ends in "undefined", which is still one stable key per product
        // type.
        const key = `${option.productType} ${option.baseCurrency}`;
        // The first record of a product decides its place, as a Map keeps the order of insertion.
        if (!options.has(key)) options.set(key, option);
      }
      // A currency without instruments keeps its key with the value undefined, not an empty list.
      return [name, options.size > 0 ? [...options.values()] : undefined];
    }),
  );
});
/** Product options by the currency of the RFQ, for all currencies or only the given one. */
export const blockRfqProductOptionsSelector = (
  state: RootState,
  filter: ProductFilter,
  currency?: string,
): Record<string, BlockRfqProductOption[] | undefined> =>
  productOptions(byRfqCurrencySelector(state, filter), currency);

/**
 * Searches all groups, not only that of the currency, because a pair is filed under just one
 * currency but has to be found from both of its sides.
 */
const currencyPairs = weakMapMemoize((groups: ReadonlyMap<string, InstrumentRecord[]>, currency: string) => {
  const pairs = [...groups.values()]
    .flat()
    .filter(({ base_currency, quote_currency }) => base_currency === currency || quote_currency === currency)
    .map(({ base_currency, quote_currency }) => `${base_currency}_${quote_currency}`);
  // Options, futures and spot of one pair all give the same text, so duplicates are dropped here.
  return [...new Set(pairs)];
});
/** Pairs such as BTC_USDC that contain the currency. */
export const blockRfqCurrencyPairsSelector = (state: RootState, filter: ProductFilter, currency?: string): string[] =>
  currency ? currencyPairs(byRfqCurrencySelector(state, filter), currency) : EMPTY_LIST;

/** Returns the map below a key, and creates it if needed. */
function levelAt<Value>(levels: Map<string, Map<string, Value>>, key: string): Map<string, Value> {
  const known = levels.get(key);
  if (known) return known;
  const level = new Map<string, Value>();
  // Stored before it is returned, so that whatever the caller sets on the new level becomes part
  // of the tree.
  levels.set(key, level);
  return level;
}

/**
 * Returns a new array, so the callers can sort it in place without touching the store.
 */
const activeOf = (instruments: Instruments) => Object.values(instruments).filter(({ is_active }) => is_active);

function byExpiry(a: InstrumentRecord, b: InstrumentRecord): number {
  // Equal times give 0, which lets the strike decide; a missing strike counts as 0. The trees are
  // filled in this order and Maps keep it, so strikes 2, 1.5, 1 and 0.5 of one expiry end up as
  // 0.5, 1, 1.5, 2.
  return a.expiration_timestamp - b.expiration_timestamp || (a.strike ?? 0) - (b.strike ?? 0);
}

function placeOf({ instrument_name, base_currency }: InstrumentRecord) {
  const currency = getRfqCurrency(instrument_name);
  // Every currency gets a base level, so the trees have the same depth throughout. NO_BASE fills
  // it where the currency is no stablecoin.
  const base = hasBaseCurrency(currency) ? base_currency : NO_BASE;
  return { currency, base, expiry: getExpiryCode(instrument_name) };
}

const futuresTree = weakMapMemoize((futures: Instruments): BlockRfqInstrumentTree['futures'] => {
  const tree = new Map<string, Map<string, Map<string, InstrumentRecord>>>();
  for (const record of activeOf(futures).sort(byExpiry)) {
    if (record.base_currency.includes('ZIVX')) continue;
    const { currency, base, expiry } = placeOf(record);
    levelAt(levelAt(tree, currency), base).set(expiry, record);
  }
  return tree;
});

const optionsTree = weakMapMemoize((options: Instruments): BlockRfqInstrumentTree['options'] => {
  const tree = new Map<string, Map<string, Map<string, Map<string, InstrumentRecord>>>>();
  for (const record of activeOf(options).sort(byExpiry)) {
    const { currency, base, expiry } = placeOf(record);
    // The key is the number as text, so 1.5 becomes "1.5" although the name spells it "1d5". A
    // call and a put of one strike share the key and the later one replaces the other: the record
    // stands for the strike, not for an option type.
    levelAt(levelAt(levelAt(tree, currency), base), expiry).set(String(record.strike), record);
  }
  return tree;
});

const spotTree = weakMapMemoize((spots: Instruments): BlockRfqInstrumentTree['spot'] => {
  const tree = new Map<string, Map<string, InstrumentRecord>>();
  // Keyed by quote currency first: ETH_BTC lies under BTC, then ETH. Nothing is sorted, so pairs
  // keep the order of the inventory.
  for (const record of activeOf(spots)) levelAt(tree, record.quote_currency).set(record.base_currency, record);
  return tree;
});

export const blockRfqOptions = (state: RootState) => optionsTree(optionsSelector(state));

/**
 * Memoized only to keep the identity of the wrapper. A new object on each call would make every
 * component that selects it render again.
 */
const instrumentTree = weakMapMemoize(
  (
    options: BlockRfqInstrumentTree['options'],
    futures: BlockRfqInstrumentTree['futures'],
    spot: BlockRfqInstrumentTree['spot'],
  ): BlockRfqInstrumentTree => ({ options, futures, spot }),
);
export const blockRfqInstruments = (state: RootState): BlockRfqInstrumentTree =>
  instrumentTree(blockRfqOptions(state), futuresTree(futuresSelector(state)), spotTree(spotsSelector(state)));
