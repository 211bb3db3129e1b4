import { formatStrike } from '../instruments/strikes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import type { BlockRfqBuilderLeg } from './builderRecords.ts';

/** The currency in which an instrument is traded by Block RFQ; empty for no name. */
export function getRfqCurrency(name: string | null | undefined): string {
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return '';
  return parts.isSpot || parts.isLinear ? parts.quote_currency : parts.base_currency;
}

type NameParts = Pick<BlockRfqBuilderLeg, 'productType' | 'baseCurrency' | 'expiry' | 'strike' | 'optionType'> & {
  quoteCurrency: string;
};

/**
 * The name that a leg's choices make. As long as some are missing it names no instrument, and is empty where it could
 * be taken for one of another kind.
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

/** The parts of a hedge's pair: BTC-USDC has a base, BTC has none. */
export function getCurrenciesFromCurrencyPair(currencyPair: string): { baseCurrency?: string; currency: string } {
  const [first = '', second, ...others] = currencyPair.split('-');
  return second !== undefined && others.length === 0 ? { baseCurrency: first, currency: second } : { currency: first };
}
