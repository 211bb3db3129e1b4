import { Kind } from '../../api-client/types/enums.ts';
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { getTimestampFromExpiryString, toExpiryCode } from './expiryCodes.ts';
import { InstrumentsMap } from './InstrumentsMap.ts';

type Name = string | null | undefined;

type NameFlags = {
  isSpot: boolean;
  /** Includes perpetuals. */
  isFuture: boolean;
  isPerpetual: boolean;
  isOption: boolean;
  /** Settles in the quote currency of its pair. False for spot pairs. */
  isLinear: boolean;
  isLinearOption: boolean;
  isReversedFuture: boolean;
  isFutureCombo: boolean;
  isOptionCombo: boolean;
  isCombo: boolean;
  /** A future on a volatility index. */
  isZivx: boolean;
};

type SizeParts = {
  /** Whether order amounts are in the base or the quote currency. */
  quoteSizeCurrency: 'base' | 'quote';
  /** That currency's code. */
  orderCurrency: string;
  currencyPair?: string;
  comboId?: string;
};

/** Everything that follows from an instrument's name alone. */
export type InstrumentNameParts = NameFlags &
  SizeParts & {
    instrument_name: string;
    kind: Exclude<Kind, 'combo'>;
    /** Base currency for spot, quote currency for other pairs, otherwise the coin. */
    currency: string;
    base_currency: string;
    quote_currency: string;
    settlement_currency: string;
    /** Expiry code. The earliest one for combos, empty for spot. */
    expiration: string;
    expirationHour?: string;
    future_type?: 'linear' | 'reversed';
    option_type?: 'call' | 'put';
    /** As in the name, with "d" as decimal point. */
    strike?: string;
  };

export type ExtendedInstrumentRecord = InstrumentRecord &
  NameFlags &
  SizeParts & { currency: string; currencyPair: string; expiration: string; expirationHour: string };

// Cached, because lists need the parts of thousands of names repeatedly
const partsOfNames = new Map<string, InstrumentNameParts>();
const extendedRecords = new WeakMap<InstrumentRecord, ExtendedInstrumentRecord>();

/** Only checks the form of the name. The strategy of a combo may be unknown. */
function flagsOf(name: string): NameFlags {
  const { length, 0: pair = '', 1: second, 3: last } = name.split('-');
  const isSpot = length === 1;
  const isFuture = length === 2;
  const isOption = name.endsWith('-P') || name.endsWith('-C');
  const isLinear = !isSpot && pair.includes('_');
  const isFutureCombo = second === 'FS';
  const isOptionCombo = length === 4 && last !== 'C' && last !== 'P';
  return {
    isSpot,
    isFuture,
    isPerpetual: name.includes('PERPETUAL'),
    isOption,
    isLinear,
    isLinearOption: isLinear && isOption,
    isReversedFuture: isFuture && !isLinear,
    isFutureCombo,
    isOptionCombo,
    isCombo: isFutureCombo || isOptionCombo,
    isZivx: name.includes('ZIVX'),
  };
}

const hasFlag =
  (flag: keyof NameFlags) =>
  (name: Name): boolean =>
    !!splitInstrument(name)?.[flag];

const isSpotInstrument = hasFlag('isSpot');
const isPerpetualInstrument = hasFlag('isPerpetual');
const isFutureInstrument = hasFlag('isFuture');
const isOptionInstrument = hasFlag('isOption');
const isLinearInstrument = hasFlag('isLinear');
const isLinearOptionInstrument = hasFlag('isLinearOption');
const isZivxInstrument = hasFlag('isZivx');
const isReversedFutureInstrument = hasFlag('isReversedFuture');
const isFutureComboInstrument = hasFlag('isFutureCombo');
const isOptionComboInstrument = hasFlag('isOptionCombo');
const isComboInstrument = hasFlag('isCombo');

const isActiveInstrument = (name: Name): boolean => !!name && !!InstrumentsMap.getInstrumentData(name)?.is_active;

const KIND_TESTS: Readonly<Record<Kind, (name: Name) => boolean>> = {
  spot: isSpotInstrument,
  future: isFutureInstrument,
  option: isOptionInstrument,
  future_combo: isFutureComboInstrument,
  option_combo: isOptionComboInstrument,
  combo: isComboInstrument,
};

const isInstrumentKind = (name: Name, kind: string): boolean =>
  Object.hasOwn(KIND_TESTS, kind) && KIND_TESTS[kind as Kind](name);

const getBaseCurrency = (name: string): string => name.split(/[-_]/, 1)[0] ?? '';

function earliestExpiration(codes: string): string {
  const compare = (a: string, b: string) => {
    if (!a || !b || a === b) return 0;
    if (a === 'PERP') return 1;
    if (b === 'PERP') return -1;
    return getTimestampFromExpiryString(a) - getTimestampFromExpiryString(b);
  };
  return codes.split('_').sort(compare)[0] ?? '';
}

function kindOf(flags: NameFlags): InstrumentNameParts['kind'] {
  if (flags.isOption) return Kind.option;
  if (flags.isFutureCombo) return Kind.future_combo;
  if (flags.isOptionCombo) return Kind.option_combo;
  return flags.isSpot ? Kind.spot : Kind.future;
}

/** Parses a name, without looking up the instrument. Null without a name. Returns the same object for the same name. */
function splitInstrument(name: Name): InstrumentNameParts | null {
  if (!name) return null;
  const known = partsOfNames.get(name);
  if (known) return known;
  const parts = readName(name);
  partsOfNames.set(name, parts);
  return parts;
}

function readName(name: string): InstrumentNameParts {
  const [currencyPart = '', second = '', third = ''] = name.split('-');
  const [base = '', pairQuote] = currencyPart.split('_');
  const flags = { ...flagsOf(name), isSpot: second === '' };
  const { isSpot, isLinear, isOption, isFuture, isCombo } = flags;

  const hasPair = isSpot || isLinear;
  const settlementCurrency = hasPair ? (pairQuote ?? '') : base;
  const inverseQuote = isFuture || flags.isFutureCombo ? 'USD' : base;
  const quoteCurrency = hasPair ? settlementCurrency : inverseQuote;
  const quoteSizeCurrency = isSpot || settlementCurrency === quoteCurrency ? 'base' : 'quote';

  const futureType = isLinear ? 'linear' : 'reversed';
  const optionType = name.endsWith('-C') ? 'call' : 'put';
  const [expiration = '', expirationHour] = isSpot ? ['', ''] : second.split('_');

  return {
    ...flags,
    instrument_name: name,
    kind: kindOf(flags),
    currency: isSpot ? base : (pairQuote ?? base),
    base_currency: base,
    quote_currency: quoteCurrency,
    settlement_currency: settlementCurrency,
    quoteSizeCurrency,
    orderCurrency: quoteSizeCurrency === 'quote' ? quoteCurrency : base,
    currencyPair: hasPair ? currencyPart : undefined,
    expiration: isCombo ? earliestExpiration(third) : expiration,
    expirationHour: isCombo ? '' : expirationHour,
    comboId: isCombo ? second : undefined,
    future_type: isFuture ? futureType : undefined,
    option_type: isOption ? optionType : undefined,
    strike: isOption ? third : undefined,
  };
}

/**
 * Extends a record by what follows from its name. Currencies and expiry are taken from the record. Returns the same
 * object for the same record.
 */
function extendInstrumentData(record: InstrumentRecord): ExtendedInstrumentRecord {
  const extended = extendedRecords.get(record) ?? extendRecord(record);
  extendedRecords.set(record, extended);
  return extended;
}

function extendRecord(record: InstrumentRecord): ExtendedInstrumentRecord {
  const name = record.instrument_name;
  const flags = flagsOf(name);
  const sizesInBase = flags.isSpot || record.settlement_currency === record.quote_currency;
  return {
    ...record,
    ...flags,
    currency: flags.isLinear ? record.quote_currency : record.base_currency,
    currencyPair: `${record.base_currency}_${record.counter_currency}`,
    quoteSizeCurrency: sizesInBase ? 'base' : 'quote',
    orderCurrency: sizesInBase ? record.base_currency : record.quote_currency,
    expiration: flags.isPerpetual ? 'PERPETUAL' : toExpiryCode(record.expiration_timestamp),
    expirationHour: '',
    comboId: flags.isCombo ? name.split('-')[1] : undefined,
  };
}

/** The registered instrument, or null if the name is not registered. */
function getInstrumentData(name: Name): ExtendedInstrumentRecord | null {
  const record = name ? InstrumentsMap.getInstrumentData(name) : undefined;
  return record ? extendInstrumentData(record) : null;
}

/** Functions for instrument names. The `is…` ones return false without a name. */
export const ZolvantTypes = {
  isSpotInstrument,
  isPerpetualInstrument,
  isFutureInstrument,
  isOptionInstrument,
  isLinearInstrument,
  isLinearOptionInstrument,
  isZivxInstrument,
  isReversedFutureInstrument,
  isFutureComboInstrument,
  isOptionComboInstrument,
  isComboInstrument,
  isActiveInstrument,
  isInstrumentKind,
  getBaseCurrency,
  splitInstrument,
  extendInstrumentData,
  getInstrumentData,
};
