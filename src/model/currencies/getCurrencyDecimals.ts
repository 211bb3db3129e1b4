const DECIMALS: Partial<Record<string, number>> = { BTC: 8, ETH: 6, ETHW: 6 };

/** Decimals for precise amounts, such as profits and transactions. The code can be in any case. */
export const getCurrencyDecimals = (currency: string): number => DECIMALS[currency.toUpperCase()] ?? 2;
