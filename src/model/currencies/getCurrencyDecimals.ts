const DECIMALS: Partial<Record<string, number>> = { BTC: 8, ETH: 6, ETHW: 6 };

/** The decimals of exact amounts in the currency, such as a profit or a transaction; its code in any letter case. */
export const getCurrencyDecimals = (currency: string): number => DECIMALS[currency.toUpperCase()] ?? 2;
