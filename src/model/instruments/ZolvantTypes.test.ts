/*
 * Checks what is read from an instrument name alone, what a registered record adds to it, and how
 * names are displayed. The grammar table goes through `splitInstrument`, which looks nothing up,
 * so those cases need no registered instruments. The record test fills the shared `InstrumentsMap`
 * itself, removes one entry and leaves the other behind. The display cases that follow depend on
 * the name only, so the leftover entry doesn't affect them.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { formatInstrumentName } from './formatInstrumentName.ts';
import { InstrumentsMap } from './InstrumentsMap.ts';
import { type InstrumentNameParts, ZolvantTypes } from './ZolvantTypes.ts';

/**
 * The order matters: the `flags` strings in the table must list their flags in this order. `as
 * const` keeps the entries as literal keys, so `parts[flag]` type-checks.
 */
const FLAGS = [
  'isSpot',
  'isFuture',
  'isPerpetual',
  'isOption',
  'isLinear',
  'isLinearOption',
  'isReversedFuture',
  'isFutureCombo',
  'isOptionCombo',
  'isCombo',
  'isZivx',
] as const;

const flagsSetIn = (parts: InstrumentNameParts) => FLAGS.filter((flag) => parts[flag]).join(' ');

// `currencies` are: currency, base, quote, settlement
const grammar = [
  {
    name: 'BTC_USDC',
    flags: 'isSpot',
    currencies: 'BTC BTC USDC USDC',
    rest: {
      kind: 'spot',
      quoteSizeCurrency: 'base',
      orderCurrency: 'BTC',
      currencyPair: 'BTC_USDC',
      expiration: '',
      expirationHour: '',
      future_type: undefined,
    },
  },
  {
    name: 'BTC-PERPETUAL',
    flags: 'isFuture isPerpetual isReversedFuture',
    currencies: 'BTC BTC USD BTC',
    rest: {
      kind: 'future',
      future_type: 'reversed',
      quoteSizeCurrency: 'quote',
      orderCurrency: 'USD',
      currencyPair: undefined,
      expiration: 'PERPETUAL',
    },
  },
  {
    name: 'ETH-27JUN25_10',
    flags: 'isFuture isReversedFuture',
    currencies: 'ETH ETH USD ETH',
    rest: { kind: 'future', orderCurrency: 'USD', expiration: '27JUN25', expirationHour: '10' },
  },
  {
    name: 'BTC_USDC-PERPETUAL',
    flags: 'isFuture isPerpetual isLinear',
    currencies: 'USDC BTC USDC USDC',
    rest: {
      kind: 'future',
      future_type: 'linear',
      quoteSizeCurrency: 'base',
      orderCurrency: 'BTC',
      currencyPair: 'BTC_USDC',
    },
  },
  {
    name: 'BTCZIVX_USDC-27JUN25',
    flags: 'isFuture isLinear isZivx',
    currencies: 'USDC BTCZIVX USDC USDC',
    rest: { kind: 'future', orderCurrency: 'BTCZIVX' },
  },
  {
    name: 'BTC-27JUN25-50000-C',
    flags: 'isOption',
    currencies: 'BTC BTC BTC BTC',
    rest: {
      kind: 'option',
      option_type: 'call',
      strike: '50000',
      quoteSizeCurrency: 'base',
      orderCurrency: 'BTC',
      future_type: undefined,
    },
  },
  {
    name: 'XRP_USDC-27JUN25-0d5-P',
    flags: 'isOption isLinear isLinearOption',
    currencies: 'USDC XRP USDC USDC',
    rest: { kind: 'option', option_type: 'put', strike: '0d5', currencyPair: 'XRP_USDC', orderCurrency: 'XRP' },
  },
  {
    name: 'BTC-FS-27JUN25_PERP',
    flags: 'isFutureCombo isCombo',
    currencies: 'BTC BTC USD BTC',
    rest: {
      kind: 'future_combo',
      comboId: 'FS',
      expiration: '27JUN25',
      quoteSizeCurrency: 'quote',
      orderCurrency: 'USD',
    },
  },
  {
    name: 'BTC_USDC-FS-28MAR26_27JUN25',
    flags: 'isLinear isFutureCombo isCombo',
    currencies: 'USDC BTC USDC USDC',
    rest: { kind: 'future_combo', expiration: '27JUN25', quoteSizeCurrency: 'base', orderCurrency: 'BTC' },
  },
  {
    name: 'BTC-CS-27JUN25-50000_60000',
    flags: 'isOptionCombo isCombo',
    currencies: 'BTC BTC BTC BTC',
    rest: { kind: 'option_combo', comboId: 'CS', expiration: '27JUN25', quoteSizeCurrency: 'base', strike: undefined },
  },
] as const;

// Combos show how the expiry is chosen: 28MAR26_27JUN25 gives 27JUN25 because codes are sorted by
// time, and 27JUN25_PERP gives 27JUN25 because PERP sorts last.
test.each(grammar)(
  'kind, currencies and order unit follow from the name $name',
  ({ name, flags, currencies, rest }) => {
    const parts = ZolvantTypes.splitInstrument(name);
    // Narrows the type for the lines below; `splitInstrument` returns null only for a missing or
    // empty name.
    if (!parts) throw new Error('not read');
    // Compares the whole set, so a flag that is wrongly true fails as well as one that is missing.
    expect(flagsSetIn(parts)).toBe(flags);
    expect([parts.currency, parts.base_currency, parts.quote_currency, parts.settlement_currency].join(' ')).toBe(
      currencies,
    );
    // Checks just the listed properties. An `undefined` in `rest` still counts: it demands that
    // the part is unset, such as `strike` for an option combo.
    expect(parts).toMatchObject(rest);
    expect(ZolvantTypes.isInstrumentKind(name, parts.kind)).toBe(true);
    // `parts.kind` is never "combo", which covers both future and option combos, so it needs its
    // own check.
    expect(ZolvantTypes.isInstrumentKind(name, 'combo')).toBe(parts.isCombo);
  },
);

test('an empty name has no parts and is of no kind', () => {
  expect(ZolvantTypes.splitInstrument('')).toBeNull();
  expect(ZolvantTypes.getInstrumentData('')).toBeNull();
  // "toString" is inherited by every plain object. Without the `Object.hasOwn` check in
  // `isInstrumentKind`, the inherited method would be called and return a truthy string instead of
  // false.
  for (const kind of ['spot', 'future', 'option', 'future_combo', 'option_combo', 'combo', 'toString']) {
    expect(ZolvantTypes.isInstrumentKind('', kind)).toBe(false);
  }
});

/**
 * Also the template for the option below, so a change here reaches each field that the option
 * doesn't override.
 */
const perpetual: InstrumentRecord = {
  instrument_name: 'BTC-PERPETUAL',
  kind: 'future',
  future_type: 'reversed',
  base_currency: 'BTC',
  quote_currency: 'USD',
  counter_currency: 'USD',
  settlement_currency: 'BTC',
  settlement_period: 'perpetual',
  price_index: 'btc_usd',
  expiration_timestamp: 32503708800000,
  tick_size: 0.5,
  min_trade_amount: 10,
  is_active: true,
};

test('a registered instrument has its record extended by what follows from its name', () => {
  const option: InstrumentRecord = {
    ...perpetual,
    instrument_name: 'SOL_USDC-3JAN25-200-C',
    kind: 'option',
    base_currency: 'SOL',
    quote_currency: 'USDC',
    counter_currency: 'USDC',
    settlement_currency: 'USDC',
    expiration_timestamp: Date.UTC(2025, 0, 3, 8),
    strike: 200,
    is_active: false,
  };
  // The map keeps this very object, and `removeInstrument` deletes from it. A fresh literal keeps
  // that deletion away from other data.
  InstrumentsMap.setInstruments({ [perpetual.instrument_name]: perpetual, [option.instrument_name]: option });

  // The record settles in BTC but is quoted in USD, so sizes are in the quote currency. The pair
  // BTC_USD comes from the record's base and counter currency; the name alone yields no pair. The
  // expiration follows from the perpetual flag, not from the timestamp.
  expect(ZolvantTypes.getInstrumentData('BTC-PERPETUAL')).toMatchObject({
    currency: 'BTC',
    currencyPair: 'BTC_USD',
    orderCurrency: 'USD',
    quoteSizeCurrency: 'quote',
    expiration: 'PERPETUAL',
    isReversedFuture: true,
  });
  // Settlement and quote currency are both USDC, so orders are sized in SOL. The expiry code is
  // built from the timestamp's UTC day without a leading zero, and `strike` stays the record's
  // number, where `splitInstrument` would give text.
  expect(ZolvantTypes.getInstrumentData(option.instrument_name)).toMatchObject({
    currency: 'USDC',
    orderCurrency: 'SOL',
    expiration: '3JAN25',
    strike: 200,
  });
  expect(ZolvantTypes.isActiveInstrument('BTC-PERPETUAL')).toBe(true);
  expect(ZolvantTypes.isActiveInstrument(option.instrument_name)).toBe(false);

  InstrumentsMap.removeInstrument('BTC-PERPETUAL');
  // The extended record was cached by the calls above, but the cache is keyed by the record, which
  // is looked up in the map first. A removed name therefore gives null at once.
  expect(ZolvantTypes.getInstrumentData('BTC-PERPETUAL')).toBeNull();
  expect(ZolvantTypes.getInstrumentData(option.instrument_name)).not.toBeNull();
});

// Columns are the name, its displayed form and its shrunk form. Only linear options and linear
// option combos have "d" replaced, in the combo for both strikes: 0d5_0d75 becomes 0.5_0.75.
test.each([
  ['ETH_USDC', 'ETH/USDC', 'ETH/USDC'],
  ['SOL_USDC-PERPETUAL', 'SOL_USDC-PERPETUAL', 'SOL_USDC-PERP'],
  ['BTC-27DEC24-60000-C', 'BTC-27DEC24-60000-C', 'BTC-27DEC24-60000-C'],
  ['XRP_USDC-27DEC24-0d5-C', 'XRP_USDC-27DEC24-0.5-C', 'XRP_USDC-27DEC24-0.5-C'],
  ['XRP_USDC-CS-27DEC24-0d5_0d75', 'XRP_USDC-CS-27DEC24-0.5_0.75', 'XRP_USDC-CS-27DEC24-0.5_0.75'],
  ['', '', ''],
])('%s is shown as %s, shrunk as %s', (name, shown, shrunk) => {
  expect(formatInstrumentName(name)).toBe(shown);
  expect(formatInstrumentName(name, { shrink: true })).toBe(shrunk);
});
