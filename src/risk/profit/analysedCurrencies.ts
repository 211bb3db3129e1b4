import { Currency } from '../enums';

const COINS: readonly Currency[] = [Currency.BTC, Currency.ETH];
const QUOTE_CURRENCIES: readonly Currency[] = [Currency.USDC, Currency.USDT];

/**
 * The points over which each currency is analysed: prices for a coin with inverse instruments, else multiples of the
 * index price of each instrument.
 */
export type DomainsByCurrency = Readonly<Record<Currency, readonly number[]>>;

export const hasPriceDomain = (currency: Currency): boolean => COINS.includes(currency);

/** Whether the multiples are shown as relative moves, with 0 for the present price. */
export const isShownAsMoves = (currency: Currency): boolean =>
  currency === Currency.ALL || QUOTE_CURRENCIES.includes(currency);

/** The currencies in which the analysed positions settle. */
export function getSettlementCurrencies(currency: Currency): readonly Currency[] {
  if (currency === Currency.ALL) return [...COINS, ...QUOTE_CURRENCIES];
  return hasPriceDomain(currency) || isShownAsMoves(currency) ? [currency] : QUOTE_CURRENCIES;
}
