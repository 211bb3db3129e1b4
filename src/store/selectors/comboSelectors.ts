/*
 * Selects combos by currency, category and name, and works out for which currencies new combos can
 * be created. The latter starts from the listed instruments and keeps the currencies whose index
 * name the exchange offers for combos. The others start from the combo details, which are first
 * narrowed to a currency and then grouped, so each step is cached on the result of the one before.
 * Currency keys are exact throughout: a pair such as BTC_USDC is a key of its own and not part of
 * BTC.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import {
  getComboCategoryByInstrument,
  getComboLegsFromInstrumentName,
  isComboInstrument,
  sortComboInstruments,
} from '../../model/combos/comboNames';
import { ComboCategory, ComboType, LISTED_CATEGORIES } from '../../model/combos/combos';
import { Compare } from '../../model/instruments/Compare';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import {
  type ComboDetailsRecord,
  ComboState,
  type Instruments,
  type InventoryState,
} from '../inventory/InventoryState';
import type { LoadStatus } from '../LoadStatus';
import type { RootState } from '../store';
import { expiresWith, instrumentsSelector } from './inventorySelectors';
import { pick } from './pick';

type Combos = InventoryState['combosDetails'];

/**
 * `combosIds` holds instrument names, the same strings that are the keys of the combo details.
 */
export type ComboGroup = { category: ComboCategory; combosIds: string[] };

/**
 * The spread makes a new array, so sorting never changes the caller's list.
 */
const sortCurrencies = (currencies: Iterable<string>): string[] =>
  [...new Set(currencies)].sort((a, b) => Compare.currencies(a, b));

/** The pair of a linear instrument, or the currency of any other. */
function currencyKeyOf(name: string): string | undefined {
  // A name that can't be parsed gives undefined, which callers treat as belonging to no currency.
  const parts = ZolvantTypes.splitInstrument(name);
  return parts?.currencyPair ?? parts?.currency;
}

const isNoSpot = (name: string): boolean => !ZolvantTypes.isSpotInstrument(name);

export const combosDetailsSelector = (state: RootState) => state.inventory.combosDetails;
/** Never "failed", because combos load with retries. */
export const combosStatusSelector = ({ inventory }: RootState): LoadStatus =>
  inventory.areCombosLoaded ? 'loaded' : 'loading';

/**
 * Every category other than future spreads is looked up among the option indexes.
 */
function indexNamesOf({ futures, options }: InventoryState['comboIndexNames'], category: ComboCategory | 'all') {
  if (category === 'all') return [...futures, ...options];
  return category === ComboCategory.FutureSpread ? futures : options;
}

/**
 * Takes one pass over all instruments to collect currency keys, then drops those without a combo
 * index.
 */
const currencyPairsByCategory = weakMapMemoize(
  (instruments: Instruments, comboIndexNames: InventoryState['comboIndexNames'], category: ComboCategory | 'all') => {
    const indexNames = indexNamesOf(comboIndexNames, category);
    // Future spreads need futures as legs. For the other categories and for "all", anything but
    // spot will do.
    const isLeg = category === ComboCategory.FutureSpread ? ZolvantTypes.isFutureInstrument : isNoSpot;
    const keys = new Set<string>();
    let last: InstrumentRecord | undefined;
    for (const record of Object.values(instruments)) {
      // Skip quickly, as an expiry has hundreds of options, most of them next to each other
      if (last && expiresWith(last, record)) continue;
      // Set before the checks below, so that a rejected record also lets its neighbours be
      // skipped.
      last = record;
      const name = record.instrument_name;
      // Perpetuals and ZIVX instruments don't qualify a currency by themselves; it needs at least
      // one dated instrument.
      const isDated = !ZolvantTypes.isPerpetualInstrument(name) && !ZolvantTypes.isZivxInstrument(name);
      const key = currencyKeyOf(name);
      if (isDated && isLeg(name) && key) keys.add(key);
    }
    // Index names are lower case and contain both currencies. A plain "BTC" is therefore looked up
    // as "btc_usd", while "XRP_USDC" already is a pair and becomes "xrp_usdc".
    const offersCombos = (key: string) => indexNames.includes((key.includes('_') ? key : `${key}_usd`).toLowerCase());
    return sortCurrencies([...keys].filter(offersCombos));
  },
);

/** Currencies and pairs for which combos of the category can be created. */
export const combosCurrencyPairsByComboCategorySelector = (state: RootState, category: ComboCategory | 'all') =>
  currencyPairsByCategory(instrumentsSelector(state), state.inventory.comboIndexNames, category);

/**
 * Compares whole keys, so "BTC" leaves out the combos of BTC_USDC.
 */
const combosOfCurrency = weakMapMemoize((combos: Combos, currency: string) =>
  pick(combos, (name) => currencyKeyOf(name) === currency),
);
export const combosDetailsCurrencySelector = (state: RootState, currency: string) =>
  combosOfCurrency(combosDetailsSelector(state), currency);

const comboGroups = weakMapMemoize((combos: Combos): ComboGroup[] => {
  // Creating the groups up front fixes their order and keeps the empty ones. The objects are new
  // on each computation, so the pushes below don't reach shared data.
  const groups = LISTED_CATEGORIES.map((category): ComboGroup => ({ category, combosIds: [] }));
  // Sorted once for all categories: pushing in this order leaves each group sorted too.
  for (const name of sortComboInstruments(Object.keys(combos))) {
    const ofName = getComboCategoryByInstrument(name);
    // A combo whose category isn't among the listed ones is left out.
    groups.find(({ category }) => category === ofName)?.combosIds.push(name);
  }
  return groups;
});
/** All categories in display order, including empty ones. */
export const comboGroupsCurrencySelector = (state: RootState, currency: string) =>
  comboGroups(combosDetailsCurrencySelector(state, currency));

/**
 * Memoized by name, so that asking again for the same unlisted combo returns the same object. Only
 * the legs depend on the name, and they are empty if it can't be parsed; the type is the same for
 * every placeholder.
 */
const placeholderOf = weakMapMemoize(
  (name: string): ComboDetailsRecord => ({
    comboState: ComboState.inactive,
    instrumentName: '',
    legs: getComboLegsFromInstrumentName(name) ?? [],
    timestamps: {},
    type: ComboType.CALL_SPREAD,
  }),
);
/** For a combo that isn't listed, returns an inactive one with the legs from its name. */
export const selectComboDetailsById = (state: RootState, name: string): ComboDetailsRecord =>
  combosDetailsSelector(state)[name] ?? placeholderOf(name);

/**
 * Goes by the type in the details, not by the name.
 */
const futureSpreads = weakMapMemoize((combos: Combos) =>
  Object.values(combos).filter(({ type }) => type === ComboType.FUTURE_SPREAD),
);
export const futureSpreadsSelector = (state: RootState) => futureSpreads(combosDetailsSelector(state));

// The app doesn't use the selectors below.

const comboListIds = weakMapMemoize((combos: Combos) => Object.keys(combos).filter(isComboInstrument));
export const selectComboListIds = (state: RootState) => comboListIds(combosDetailsSelector(state));

/**
 * The text before the first hyphen is the currency or the pair. `sortCurrencies` also removes the
 * repeats, as a currency has many spreads.
 */
const futureSpreadsCurrencyPairs = weakMapMemoize((spreads: ComboDetailsRecord[]) =>
  sortCurrencies(spreads.map(({ instrumentName }) => instrumentName.split('-', 1)[0] ?? '')),
);
export const futureSpreadsCurrencyPairsSelector = (state: RootState) =>
  futureSpreadsCurrencyPairs(futureSpreadsSelector(state));

const futureSpreadsForCurrency = weakMapMemoize((spreads: ComboDetailsRecord[], currency: string) =>
  spreads.filter(({ instrumentName }) => instrumentName.startsWith(`${currency}-`)),
);
export const futureSpreadsForCurrencySelector = (state: RootState, currency: string) =>
  futureSpreadsForCurrency(futureSpreadsSelector(state), currency);
