/*
 * Orders currencies and instrument names for sorting. Names are split into parts, and a list of
 * keys is tried in turn, each key picking a comparison of one part, until one of them tells the
 * names apart. As usual for sort functions, a negative result puts the first argument first and 0
 * means a tie.
 */
import { getExpirationFromString } from './expiryCodes.ts';
import { parseStrike } from './strikes.ts';
import { type InstrumentNameParts, ZolvantTypes } from './ZolvantTypes.ts';

type Name = string | null | undefined;

export type CompareKey =
  | 'currency'
  | 'baseCurrency'
  | 'quoteCurrency'
  | 'expiration'
  | 'expirationReversed'
  | 'strike'
  | 'strikeReversed'
  | 'optionType'
  | 'instrumentKind'
  | 'comboId';

/**
 * The position in this list is the rank; codes that are not in it follow, by name.
 */
const CURRENCY_ORDER = [
  'BTC',
  'ETH',
  'ETHW',
  'SOL',
  'XRP',
  'MATIC',
  'STETH',
  'USYC',
  'USDC',
  'USDT',
  'USDE',
  'BUIDL',
  'EURR',
  'USD',
];

const KIND_ORDER = ['spot', 'future', 'option', 'future_combo', 'option_combo'];

/**
 * With both codes listed, the distance of their positions decides: USDC at 8 and USDT at 9 give
 * -1. A listed code precedes an unlisted one.
 */
function codes(a: string, b: string, order: readonly string[]): number {
  const positionOfA = order.indexOf(a);
  const positionOfB = order.indexOf(b);
  if (positionOfA >= 0 && positionOfB >= 0) return positionOfA - positionOfB;
  if (positionOfA >= 0) return -1;
  if (positionOfB >= 0) return 1;
  // No `localeCompare`, since its first call would slow down the app's start
  return a < b ? -1 : Number(a > b);
}

/** Currencies first, then pairs, by base and quote currency. */
function currencies(a: string, b: string, order: readonly string[] = CURRENCY_ORDER): number {
  const [baseOfA = '', quoteOfA] = a.split('_');
  const [baseOfB = '', quoteOfB] = b.split('_');
  // True when just one of them is a pair.
  if (!quoteOfA !== !quoteOfB) return quoteOfA ? 1 : -1;
  // The quote currency only matters when the bases tie, as in BTC_USDC and BTC_USDT.
  return codes(baseOfA, baseOfB, order) || codes(quoteOfA ?? '', quoteOfB ?? '', order);
}

/**
 * Earlier expiries come first. A malformed code such as "JUN25" throws, which also aborts the
 * sort.
 */
const expirations = (a: string, b: string): number => getExpirationFromString(a) - getExpirationFromString(b);

/** Missing strikes come first. */
function strikes(a: number | undefined, b: number | undefined): number {
  // A strike that failed to parse counts as missing; subtracting NaN would give sort no usable
  // order.
  const hasA = a !== undefined && !Number.isNaN(a);
  const hasB = b !== undefined && !Number.isNaN(b);
  if (hasA && hasB) return a - b;
  return Number(hasA) - Number(hasB);
}

/**
 * A missing value on either side is a tie, which leaves the decision to the next key.
 */
const alphabetical = (a: string | undefined, b: string | undefined): number => (a && b ? a.localeCompare(b) : 0);

/**
 * A kind that isn't listed has position -1 and so comes first.
 */
const instrumentKind = (a: string, b: string): number => KIND_ORDER.indexOf(a) - KIND_ORDER.indexOf(b);

const strikeOf = ({ strike }: InstrumentNameParts) => (strike === undefined ? undefined : parseStrike(strike));

const COMPARISONS: Readonly<Record<CompareKey, (a: InstrumentNameParts, b: InstrumentNameParts) => number>> = {
  currency: (a, b) => currencies(a.currency, b.currency),
  baseCurrency: (a, b) => currencies(a.base_currency, b.base_currency),
  quoteCurrency: (a, b) => currencies(a.quote_currency, b.quote_currency),
  expiration: (a, b) => expirations(a.expiration, b.expiration),
  expirationReversed: (a, b) => expirations(b.expiration, a.expiration),
  strike: (a, b) => strikes(strikeOf(a), strikeOf(b)),
  // Swapping the arguments also moves missing strikes to the end.
  strikeReversed: (a, b) => strikes(strikeOf(b), strikeOf(a)),
  optionType: (a, b) => alphabetical(a.option_type, b.option_type),
  instrumentKind: (a, b) => instrumentKind(a.kind, b.kind),
  comboId: (a, b) => alphabetical(a.comboId, b.comboId),
};

/** Compares instrument names by several keys, in order of priority. An empty name equals any other. */
function by(a: Name, b: Name, keys: readonly CompareKey[]): number {
  const partsOfA = ZolvantTypes.splitInstrument(a);
  const partsOfB = ZolvantTypes.splitInstrument(b);
  if (!partsOfA || !partsOfB) return 0;
  for (const key of keys) {
    const result = COMPARISONS[key](partsOfA, partsOfB);
    // Any result but 0 settles the order, so later keys only break ties.
    if (result) return result;
  }
  return 0;
}

/** The order of instruments in all lists of the app. */
function instruments(a: Name, b: Name): number {
  // Two spot pairs with the same base are told apart by their quote currency. Otherwise the
  // currency decides, which puts BTC-PERPETUAL before BTC_USDC-PERPETUAL. The kind ranks above the
  // expiry, so BTC-1JAN26, a future, precedes the option BTC-27JUN25-9000-C despite expiring
  // later.
  const areSpot = ZolvantTypes.isSpotInstrument(a) && ZolvantTypes.isSpotInstrument(b);
  return by(a, b, [
    'baseCurrency',
    areSpot ? 'quoteCurrency' : 'currency',
    'instrumentKind',
    'comboId',
    'expiration',
    'strike',
    'optionType',
  ]);
}

/** Comparison functions for sorting currencies and instruments. */
export const Compare = {
  currencies,
  instruments,
  by,
  // Compares by one key alone, so names that agree in it tie.
  chooseFunction: (a: Name, b: Name, key: CompareKey): number => by(a, b, [key]),
  expirations,
  strikes,
  optionTypes: alphabetical,
  instrumentKind,
  comboId: alphabetical,
};
