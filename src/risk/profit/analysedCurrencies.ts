import { Currency } from '../enums';

const COINS: readonly Currency[] = [Currency.BTC, Currency.ETH];
const QUOTE_CURRENCIES: readonly Currency[] = [Currency.USDC, Currency.USDT];

/**
 * The points at which positions are valued, by currency: prices for coins with inverse instruments, else multiples of
 * each instrument's index price.
 */
export type DomainsByCurrency = Readonly<Record<Currency, readonly number[]>>;

export const hasPriceDomain = (currency: Currency): boolean => COINS.includes(currency);

/** Whether multiples are displayed as relative moves, with 0 for the current price. */
export const isShownAsMoves = (currency: Currency): boolean =>
  currency === Currency.ALL || QUOTE_CURRENCIES.includes(currency);

/** The currencies in which the analysed positions settle. */
export function getSettlementCurrencies(currency: Currency): readonly Currency[] {
  if (currency === Currency.ALL) return [...COINS, ...QUOTE_CURRENCIES];
  return hasPriceDomain(currency) || isShownAsMoves(currency) ? [currency] : QUOTE_CURRENCIES;
}
