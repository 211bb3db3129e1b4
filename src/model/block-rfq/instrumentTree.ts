import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import type { BlockRfqBuilderLeg, BlockRfqProductType } from './builderRecords.ts';
import { constructInstrumentName } from './instrumentNames.ts';

type Level<Value> = ReadonlyMap<string, Value>;

/** By the currency of the RFQ, then by base currency. What a coin settles has the base NO_BASE. */
type Families<Value> = Level<Level<Value>>;

/** All that can be traded in a Block RFQ. A call and a put share the place of their strike. */
export type BlockRfqInstrumentTree = {
  /** By expiry, the earliest first, then by strike, the lowest first. */
  options: Families<Level<Level<InstrumentRecord>>>;
  /** By expiry, the earliest first. */
  futures: Families<Level<InstrumentRecord>>;
  /** By quote currency, then by base currency. */
  spot: Level<Level<InstrumentRecord>>;
};

export const NO_BASE = '';
const PERPETUAL = 'PERPETUAL';

type InCurrency = { instruments: BlockRfqInstrumentTree; currency: string };
type InFamily = InCurrency & { baseCurrency?: string };

const keysOf = (level: Level<unknown> | undefined): string[] => [...(level?.keys() ?? [])];

const basesOf = (families: Families<unknown>, currency: string): string[] =>
  keysOf(families.get(currency)).filter((base) => base !== NO_BASE);

export const getSpotBaseCurrencies = ({ instruments, currency }: InCurrency): string[] =>
  keysOf(instruments.spot.get(currency));

/** Empty for a currency that is no stable coin. */
export const getOptionsBaseCurrencies = ({ instruments, currency }: InCurrency): string[] =>
  basesOf(instruments.options, currency);

/** Empty for a currency that is no stable coin. */
export const getFuturesBaseCurrencies = ({ instruments, currency }: InCurrency): string[] =>
  basesOf(instruments.futures, currency);

export const getBaseCurrencies = (where: InCurrency) => ({
  optionsBaseCurrencies: getOptionsBaseCurrencies(where),
  spotBaseCurrencies: getSpotBaseCurrencies(where),
  futuresBaseCurrencies: getFuturesBaseCurrencies(where),
});

const optionsOf = ({ instruments, currency, baseCurrency = NO_BASE }: InFamily) =>
  instruments.options.get(currency)?.get(baseCurrency);

const futuresOf = ({ instruments, currency, baseCurrency = NO_BASE }: InFamily) =>
  instruments.futures.get(currency)?.get(baseCurrency);

/** The earliest first. */
export const getOptionExpiries = (family: InFamily): string[] => keysOf(optionsOf(family));

/** The perpetual, then the earliest. */
export function getFutureExpiries(family: InFamily): string[] {
  const expiries = keysOf(futuresOf(family));
  return expiries.includes(PERPETUAL) ? [PERPETUAL, ...expiries.filter((expiry) => expiry !== PERPETUAL)] : expiries;
}

export const getExpiries = ({ productType, ...family }: InFamily & { productType: BlockRfqProductType }): string[] =>
  productType === 'futures' ? getFutureExpiries(family) : getOptionExpiries(family);

/** Plain numbers as texts, the lowest first. */
export const getStrikes = ({ expiry = '', ...family }: InFamily & { expiry?: string }): string[] =>
  keysOf(optionsOf(family)?.get(expiry));

export const getOption = ({
  expiry,
  strike,
  ...family
}: InFamily & { expiry: string; strike: number | string }): InstrumentRecord | undefined =>
  optionsOf(family)?.get(expiry)?.get(String(strike));

export const getFuture = ({ expiry, ...family }: InFamily & { expiry: string }): InstrumentRecord | undefined =>
  futuresOf(family)?.get(expiry);

type LegChoices = Pick<
  BlockRfqBuilderLeg,
  'productType' | 'currency' | 'baseCurrency' | 'expiry' | 'strike' | 'optionType'
>;

/**
 * The instrument of a leg. For what the user has not chosen yet, the first one there is stands in, so that steps and
 * units are known from the start.
 */
export function getBlockRfqInstrumentData(
  leg: LegChoices & { instruments: BlockRfqInstrumentTree },
): InstrumentRecord | undefined {
  const { instruments, productType, currency, baseCurrency, expiry, strike, optionType } = leg;
  if (productType === 'spot') {
    const pairs = instruments.spot.get(currency);
    return baseCurrency ? pairs?.get(baseCurrency) : pairs?.values().next().value;
  }
  if (productType === 'options') {
    if (expiry && strike !== undefined && optionType) {
      const name = constructInstrumentName({ ...leg, quoteCurrency: currency });
      return ZolvantTypes.getInstrumentData(name) ?? undefined;
    }
    const optionExpiry = expiry ?? getOptionExpiries(leg)[0];
    if (optionExpiry) {
      const anyStrike = strike ?? getStrikes({ ...leg, expiry: optionExpiry })[0] ?? '';
      return getOption({ ...leg, expiry: optionExpiry, strike: anyStrike });
    }
  }
  return getFuture({ ...leg, expiry: expiry ?? getFutureExpiries(leg)[0] ?? '' });
}

type TypeAndCurrency = { productType: BlockRfqProductType; baseCurrency?: string };

/** What a leg trades after a change of currency: as much of its earlier choice as the currency offers. */
export function getAvailableTypeAndCurrency({
  instruments,
  currency,
  currentBaseCurrency: base,
  currentProductType,
}: InCurrency & { currentBaseCurrency?: string; currentProductType: BlockRfqProductType }): TypeAndCurrency {
  const options: [BlockRfqProductType, string[]] = ['options', getOptionsBaseCurrencies({ instruments, currency })];
  const futures: [BlockRfqProductType, string[]] = ['futures', getFuturesBaseCurrencies({ instruments, currency })];
  const [[, same], [otherType, other]] = currentProductType === 'futures' ? [futures, options] : [options, futures];
  const current = { productType: currentProductType, baseCurrency: base };
  if (base && same.includes(base)) return current;
  if (same.length > 0) return { productType: currentProductType, baseCurrency: same[0] };
  if (other.length === 0) return current;
  return { productType: otherType, baseCurrency: base && other.includes(base) ? base : other[0] };
}

/** In which futures a structure can be hedged: a coin (BTC) for inverse ones, a pair (BTC-USDC) for linear ones. */
export function getHedgeLegCurrencyPairs({
  productType,
  currency,
  instruments,
  baseCurrencies,
}: InCurrency & { productType: BlockRfqProductType; baseCurrencies: readonly string[] }): string[] {
  if (productType === 'futures' || !instruments.futures.has(currency)) return [];
  const isStableCoin = (code: string) => getCurrencySettings(code).isStableCoin;
  if (!isStableCoin(currency)) return productType === 'options' ? [currency] : [];
  const bases = [...new Set(baseCurrencies)];
  const linear = bases
    .filter((baseCurrency) => futuresOf({ instruments, currency, baseCurrency }))
    .map((base) => `${base}-${currency}`);
  if (productType === 'options') return linear;
  const inverse = bases.filter((base) => !isStableCoin(base) && futuresOf({ instruments, currency: base }));
  return [...inverse, ...linear];
}
