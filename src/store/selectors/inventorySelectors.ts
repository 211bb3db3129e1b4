/*
 * Reads the inventory and derives lists of instruments, currencies, expiries and strikes from it.
 * Simple selectors return a part of the state as it is. The others hand such a part to a memoized
 * function, which returns the same object until that part is replaced. This relies on the state
 * never being changed in place, and results must not be changed by callers either, since they are
 * shared. Lookups by currency or pair rest on the parsed instrument name, where a linear
 * instrument has both a pair and a currency, and any other only a currency.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { Kind } from '../../api-client/types/enums';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import type { ExpiryKind } from '../../model/expirations/expiryFilter';
import { Compare } from '../../model/instruments/Compare';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { Currencies, Instruments, InventoryState, OptionExpirations } from '../inventory/InventoryState';
import type { LoadStatus } from '../LoadStatus';
import type { RootState } from '../store';
import { EMPTY_LIST, pick } from './pick';

export const isConnectedSelector = (state: RootState) => state.inventory.isConnected;
/** Whether the connection for the user's data is up, even if the one for prices isn't. */
export const isUserConnectedSelector = ({ inventory }: RootState) => inventory.isConnected || inventory.arePricesLost;
export const instrumentsSelector = (state: RootState) => state.inventory.instruments;
/**
 * Memoized because listing the keys of a large inventory on every store update would be wasteful.
 */
const hasAny = weakMapMemoize((instruments: Instruments) => Object.keys(instruments).length > 0);
/** False until the instruments have loaded for the first time. */
export const hasInstrumentsSelector = (state: RootState) => hasAny(state.inventory.instruments);
/** Never "failed", because instruments load with retries. */
export const marketsStatusSelector = (state: RootState): LoadStatus =>
  hasInstrumentsSelector(state) ? 'loaded' : 'loading';
export const futuresSelector = (state: RootState) => state.inventory.futures;
export const optionsSelector = (state: RootState) => state.inventory.options;
export const spotsSelector = (state: RootState) => state.inventory.spots;
export const currenciesSelector = (state: RootState) => state.inventory.currencies;
export const currencySymbolsSelector = (state: RootState) => state.inventory.currencySymbols;
export const settlementCurrencySymbolsSelector = (state: RootState) => state.inventory.settlementCurrencySymbols;
export const optionsExpirationsSelector = (state: RootState) => state.inventory.optionExpirations;

// All selectors below are memoized by their arguments and the part of the state that they read.

const pickByName = (instruments: Instruments, isWanted: (parts: InstrumentNameParts) => boolean): Instruments =>
  pick(instruments, (name) => {
    // Names that can't be parsed are left out, so `isWanted` can rely on getting parts.
    const parts = ZolvantTypes.splitInstrument(name);
    return parts !== null && isWanted(parts);
  });

/**
 * `Object.keys` returns a new array each time. Caching it keeps the reference stable, so
 * components don't render again for equal lists.
 */
const optionsCurrencyPairs = weakMapMemoize((expirations: OptionExpirations) => Object.keys(expirations));
export const optionsCurrencyPairsSelector = (state: RootState) =>
  optionsCurrencyPairs(optionsExpirationsSelector(state));

/**
 * One argument serves both forms: "BTC_USDC" matches the pair of linear futures, "BTC" the
 * currency of inverse ones.
 */
const futuresForCurrencyPair = weakMapMemoize((futures: Instruments, pair: string) =>
  pickByName(futures, ({ currency, currencyPair }) => currency === pair || currencyPair === pair),
);
export const futuresForCurrencyPairSelector = (state: RootState, pair: string) =>
  futuresForCurrencyPair(futuresSelector(state), pair);

type OptionChains = Readonly<Record<string, InstrumentRecord[]>>;
/**
 * One shared object for all misses, so that an unknown pair gives the same reference each time. It
 * is frozen because every caller gets this very object.
 */
const NO_CHAINS: OptionChains = Object.freeze({});

// Computed for all currencies and pairs at once, as each by itself would have to visit all options
const optionChains = weakMapMemoize((options: Instruments) => {
  // The outer key is a currency or pair, the inner one an expiry code.
  const families = new Map<string, Record<string, InstrumentRecord[]>>();
  for (const option of Object.values(options)) {
    const { instrument_name: name } = option;
    // Without a pair, the currency stands in for it. For a name that can't be parsed both are
    // undefined, and the check in the loop drops the option.
    const { currency, currencyPair = currency, expiration: code = '' } = ZolvantTypes.splitInstrument(name) ?? {};
    // The Set keeps an inverse option from being added twice: for BTC both values are the same. A
    // linear XRP_USDC option goes into two families, USDC and XRP_USDC.
    for (const family of new Set([currency, currencyPair])) {
      if (!family) continue;
      const chains = families.get(family) ?? {};
      families.set(family, chains);
      // These lists are created here and don't belong to the store, so pushing to them is fine.
      // Options keep the order of the inventory.
      chains[code] ??= [];
      chains[code].push(option);
    }
  }
  return families;
});
/** The options of a currency or pair by expiry code. */
export const optionChainsSelector = (state: RootState, pair: string): OptionChains =>
  optionChains(optionsSelector(state)).get(pair) ?? NO_CHAINS;

/** Whether the names of two instruments are the same up to the strike. */
export const expiresWith = (a: InstrumentRecord, b: InstrumentRecord): boolean =>
  a.expiration_timestamp === b.expiration_timestamp &&
  a.kind === b.kind &&
  a.base_currency === b.base_currency &&
  a.quote_currency === b.quote_currency;

/** The expiry codes with their times, by currency or pair and for "any". */
const expirationTimes = weakMapMemoize((instruments: Instruments, kind: ExpiryKind) => {
  const all = new Map<string, number>();
  // "any" is an ordinary key next to the currencies, so callers look it up in the same way.
  const families = new Map([['any', all]]);
  let last: InstrumentRecord | undefined;
  for (const record of Object.values(instruments)) {
    // For "any", futures and options count, but no other kinds such as spot.
    const isWanted = kind === 'any' ? record.kind === 'future' || record.kind === 'option' : record.kind === kind;
    // Skip quickly, as an expiry has hundreds of options, most of them next to each other
    if (!isWanted || (last && expiresWith(last, record))) continue;
    // Set only for wanted records, so an unwanted one in between doesn't end a run. Skipping loses
    // nothing: all records of a run have the same family, code and time.
    last = record;
    const parts = ZolvantTypes.splitInstrument(record.instrument_name);
    if (!parts) continue;
    // A linear instrument is filed under its pair alone, unlike in `optionChains`, where its
    // currency finds it too.
    const family = parts.currencyPair ?? parts.currency;
    const times = families.get(family) ?? new Map<string, number>();
    // A code that is already known is overwritten, so futures and options with the same expiry
    // give one entry.
    families.set(family, times.set(parts.expiration, record.expiration_timestamp));
    all.set(parts.expiration, record.expiration_timestamp);
  }
  return families;
});

/**
 * Split from `expirationTimes` so that the pass over all instruments runs once per kind, and each
 * family only needs its own sort.
 */
const expirations = weakMapMemoize((instruments: Instruments, family: string, kind: ExpiryKind): string[] => {
  const times = expirationTimes(instruments, kind).get(family);
  // Sorts by time, not by code: as text, 26SEP25 would come before 27JUN25. The spread copies the
  // entries, so the cached Map keeps its order.
  return times ? [...times].sort(([, a], [, b]) => a - b).map(([code]) => code) : EMPTY_LIST;
});
/** Expiry codes of a currency, of a pair or of "any", earliest first. */
export const expirationsSelector = (state: RootState, currencyOrPair: string, kind: ExpiryKind) =>
  expirations(instrumentsSelector(state), currencyOrPair, kind);

/**
 * Returns the list from the state itself, so callers must copy it before sorting. If the pair or
 * the expiry is unknown, they get the shared empty list.
 */
export const strikesForCurrencyPairAndExpirationSelector = (
  state: RootState,
  pair: string,
  expiration: string,
): number[] => optionsExpirationsSelector(state)[pair]?.[expiration] ?? EMPTY_LIST;

// The app doesn't use the selectors below.

const currenciesOf = (names: readonly string[]): string[] =>
  [...new Set(names.flatMap((name) => ZolvantTypes.splitInstrument(name)?.currency ?? []))].sort();

/**
 * Sorted alphabetically, unlike `optionsCurrencyPairs`, which keeps the order of the state.
 */
const optionsCurrencySymbols = weakMapMemoize((expirations: OptionExpirations) => Object.keys(expirations).sort());
/** Currencies with options, and pairs with linear options. */
export const optionsCurrencySymbolsSelector = (state: RootState) =>
  optionsCurrencySymbols(optionsExpirationsSelector(state));

/**
 * A currency needs at least one expiry to be kept; one that is missing from the expirations counts
 * as having none.
 */
const currenciesForOptions = weakMapMemoize((currencies: Currencies, expirations: OptionExpirations) =>
  pick(currencies, (currency) => Object.keys(expirations[currency] ?? {}).length > 0),
);
export const currenciesForOptionsSelector = (state: RootState) =>
  currenciesForOptions(currenciesSelector(state), optionsExpirationsSelector(state));

const futuresCurrencyPairs = weakMapMemoize((futures: Instruments) => {
  // Futures on a ZIVX index would otherwise add entries such as BTCZIVX to the pairs.
  const traded = Object.values(futures).filter(({ base_currency }) => !base_currency.endsWith('ZIVX'));
  // The name up to the first hyphen: BTC-27JUN25 gives BTC, and BTC_USDC-PERPETUAL gives BTC_USDC.
  const pairs = new Set(traded.map(({ instrument_name }) => instrument_name.split('-', 1)[0] ?? ''));
  return [...pairs].sort((a, b) => Compare.currencies(a, b));
});
export const futuresCurrencyPairsSelector = (state: RootState) => futuresCurrencyPairs(futuresSelector(state));

const currenciesForInstruments = weakMapMemoize((instruments: Instruments) => currenciesOf(Object.keys(instruments)));
export const currenciesForInstrumentsSelector = (state: RootState) =>
  currenciesForInstruments(instrumentsSelector(state));

/**
 * The filter runs first, so only names of combos contribute a currency.
 */
const currenciesForCombos = weakMapMemoize((combos: InventoryState['combosDetails']) =>
  currenciesOf(Object.keys(combos).filter(ZolvantTypes.isComboInstrument)),
);
export const currenciesForCombosSelector = (state: RootState) => currenciesForCombos(state.inventory.combosDetails);

/**
 * Looks at the currency only, so passing a pair such as BTC_USDC finds nothing.
 */
const instrumentsForCurrency = weakMapMemoize((instruments: Instruments, currency: string) =>
  pickByName(instruments, (parts) => parts.currency === currency),
);
export const instrumentsForCurrencySelector = (state: RootState, currency: string) =>
  instrumentsForCurrency(instrumentsSelector(state), currency);

/**
 * The kinds arrive as one joined string because the cache compares strings by value. An array
 * written inline by the caller would be new on each call and never hit. An instrument is kept if
 * it is of at least one of the kinds.
 */
const instrumentsByKind = weakMapMemoize((instruments: Instruments, kinds: string) =>
  pick(instruments, (name) => kinds.split(',').some((kind) => ZolvantTypes.isInstrumentKind(name, kind))),
);
/** Without a kind, returns all instruments. */
export const instrumentsByKindSelector = (state: RootState, kinds: readonly Kind[]) =>
  kinds.length > 0 ? instrumentsByKind(instrumentsSelector(state), kinds.join(',')) : instrumentsSelector(state);

const optionsForCurrency = weakMapMemoize((options: Instruments, currency: string) =>
  pickByName(options, (parts) => parts.currency === currency),
);
export const optionsForCurrencySelector = (state: RootState, currency: string) =>
  optionsForCurrency(optionsSelector(state), currency);

/**
 * The expiry is compared as the code from the name, such as 27JUN25, not as a time.
 */
const optionsForCurrencyAndExpiration = weakMapMemoize((options: Instruments, currency: string, expiration: string) =>
  pickByName(options, (parts) => parts.currency === currency && parts.expiration === expiration),
);
export const optionsForCurrencyAndExpirationSelector = (state: RootState, currency: string, expiration: string) =>
  optionsForCurrencyAndExpiration(optionsSelector(state), currency, expiration);

const optionsForCurrencyPair = weakMapMemoize((options: Instruments, pair: string) =>
  pickByName(options, ({ currency, currencyPair }) => currency === pair || currencyPair === pair),
);
/** The linear options of a pair. For a currency, its inverse options and the linear options quoted in it. */
export const optionsForCurrencyPairSelector = (state: RootState, pair: string) =>
  optionsForCurrencyPair(optionsSelector(state), pair);

/**
 * Either side of the pair counts: BTC finds both BTC_USDC and ETH_BTC. This reads the record, so
 * the name needn't be parsed.
 */
const spotForCurrency = weakMapMemoize((spots: Instruments, currency: string) =>
  pick(spots, (_, { base_currency, quote_currency }) => base_currency === currency || quote_currency === currency),
);
export const spotForCurrencySelector = (state: RootState, currency: string) =>
  spotForCurrency(spotsSelector(state), currency);

/**
 * Looks for the currency within the base, since "BTC" has to match a base such as BTCZIVX.
 */
const zivxForCurrency = weakMapMemoize((futures: Instruments, currency: string) =>
  pickByName(futures, ({ isZivx, base_currency }) => isZivx && base_currency.includes(currency)),
);
export const zivxForCurrencySelector = (state: RootState, currency: string) =>
  zivxForCurrency(futuresSelector(state), currency);

/**
 * `Object.keys` makes a new array, so the sort doesn't touch the state. The comparison has to know
 * dates, because the codes begin with the day.
 */
const optionsExpirationsForCurrencyPair = weakMapMemoize((expirations: OptionExpirations, pair: string): string[] =>
  expirations[pair] ? Object.keys(expirations[pair]).sort(Compare.expirations) : EMPTY_LIST,
);
/** Expiry codes of the options of a pair, earliest first. */
export const optionsExpirationsForCurrencyPairSelector = (state: RootState, pair: string) =>
  optionsExpirationsForCurrencyPair(optionsExpirationsSelector(state), pair);

/**
 * Joins the strikes of all expiries and drops repeats: 100, 200 and 200, 1000 give 100, 200, 1000.
 * The numeric comparison is needed, as the default sort compares text and would put 1000 before
 * 200.
 */
const allStrikesForCurrencyPair = weakMapMemoize((expirations: OptionExpirations, pair: string): number[] =>
  expirations[pair] ? [...new Set(Object.values(expirations[pair]).flat())].sort((a, b) => a - b) : EMPTY_LIST,
);
export const allStrikesForCurrencyPairSelector = (state: RootState, pair: string) =>
  allStrikesForCurrencyPair(optionsExpirationsSelector(state), pair);
