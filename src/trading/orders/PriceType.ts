/**
 * What a price field holds: a limit price, a trigger price or the offset of a trailing order in the quote currency, or
 * the price of an option as implied volatility in percent or in dollars.
 */
export type PriceType = 'limit' | 'trigger' | 'offset' | 'implv' | 'usd';
