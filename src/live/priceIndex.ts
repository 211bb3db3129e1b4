type PriceIndexData = { index_name: string; price: number };

/** Source of the exchange's price indexes for `useLiveData`. */
export const PRICE_INDEXES = { prefix: 'zolvant_price_index.', read: ({ price }: PriceIndexData) => price };

/** A currency alone stands for its price in dollars: btc_usd for "BTC". */
export const indexNameOf = (currencyOrIndex: string): string =>
  (currencyOrIndex.includes('_') ? currencyOrIndex : `${currencyOrIndex}_usd`).toLowerCase();

/** What is priced: btc for btc_usd. */
export const baseOfIndex = (indexName: string): string => indexName.split('_', 1)[0] ?? '';
