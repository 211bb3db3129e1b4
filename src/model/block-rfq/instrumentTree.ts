import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import type { BlockRfqBuilderLeg, BlockRfqProductType } from './builderRecords.ts';
import { constructInstrumentName } from './instrumentNames.ts';

type Level<Value> = ReadonlyMap<string, Value>;

/** By the currency of the RFQ, then by base currency, which is `NO_BASE` for instruments that settle in a coin. */
type Families<Value> = Level<Level<Value>>;

/** All instruments for block RFQs. A strike holds either the call or the put, since both have the same steps. */
export type BlockRfqInstrumentTree = {
  /** By expiry, earliest first, then by strike, lowest first. */
  options: Families<Level<Level<InstrumentRecord>>>;
  /** By expiry, earliest first. */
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

/** Empty unless the currency is a stablecoin. */
export const getOptionsBaseCurrencies = ({ instruments, currency }: InCurrency): string[] =>
  basesOf(instruments.options, currency);

/** Empty unless the currency is a stablecoin. */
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

/** Earliest first. */
export const getOptionExpiries = (family: InFamily): string[] => keysOf(optionsOf(family));

/** The perpetual, then the others, earliest first. */
export function getFutureExpiries(family: InFamily): string[] {
  const expiries = keysOf(futuresOf(family));
  return expiries.includes(PERPETUAL) ? [PERPETUAL, ...expiries.filter((expiry) => expiry !== PERPETUAL)] : expiries;
}

export const getExpiries = ({ productType, ...family }: InFamily & { productType: BlockRfqProductType }): string[] =>
  productType === 'futures' ? getFutureExpiries(family) : getOptionExpiries(family);

/** Plain numbers as strings, lowest first. */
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
 * The instrument of a leg. Missing choices are replaced by the first available ones, so that steps and units are known
 * from the start.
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

/**
 * Product type and base currency of a leg after a change of currency. Keeps the previous ones if they are available.
 * The app doesn't use it.
 */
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

/** Futures that can hedge a structure: a coin (BTC) stands for inverse ones, a pair (BTC-USDC) for linear ones. */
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
