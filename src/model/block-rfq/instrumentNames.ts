import { formatStrike } from '../instruments/strikes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import type { BlockRfqBuilderLeg } from './builderRecords.ts';

/** The currency of RFQs with this instrument; empty without a name. */
export function getRfqCurrency(name: string | null | undefined): string {
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return '';
  return parts.isSpot || parts.isLinear ? parts.quote_currency : parts.base_currency;
}

/** The expiry as it stands in a name: some have an hour. Empty for spot pairs. */
export const getExpiryCode = (name: string): string => name.split('-')[1] ?? '';

type NameParts = Pick<BlockRfqBuilderLeg, 'productType' | 'baseCurrency' | 'expiry' | 'strike' | 'optionType'> & {
  quoteCurrency: string;
};

/**
 * The instrument name for a leg's choices. An incomplete leg gives a partial name, or an empty one if that would be the
 * name of another kind of instrument.
 */
export function constructInstrumentName({
  productType,
  quoteCurrency,
  baseCurrency,
  expiry,
  strike,
  optionType,
}: NameParts): string {
  const pair = baseCurrency ? `${baseCurrency}_${quoteCurrency}` : quoteCurrency;
  if (productType === 'spot') return baseCurrency ? pair : '';
  if (baseCurrency && !expiry) return '';
  const type = optionType && (optionType === 'put' ? 'P' : 'C');
  const parts = [pair.toUpperCase(), expiry?.toUpperCase(), strike ? formatStrike(strike) : undefined, type];
  return parts.filter(Boolean).join('-');
}

/** The future of a hedge's pair (BTC or BTC-USDC) and expiry. */
export const getHedgeLegInstrumentName = (currencyPair: string, expiry: string): string =>
  `${currencyPair.replace('-', '_')}-${expiry}`.toUpperCase();

/** Splits the pair of a hedge: BTC-USDC has a base currency, BTC has none. */
export function getCurrenciesFromCurrencyPair(currencyPair: string): { baseCurrency?: string; currency: string } {
  const [first = '', second, ...others] = currencyPair.split('-');
  return second !== undefined && others.length === 0 ? { baseCurrency: first, currency: second } : { currency: first };
}
