type PriceIndexData = { index_name: string; price: number };

/** The exchange's price indexes, as a source for `useLiveData`. */
export const PRICE_INDEXES = { prefix: 'zolvant_price_index.', read: ({ price }: PriceIndexData) => price };

/** The index for a currency is its price in dollars: btc_usd for "BTC". Names of indexes stay as they are. */
export const indexNameOf = (currencyOrIndex: string): string =>
  (currencyOrIndex.includes('_') ? currencyOrIndex : `${currencyOrIndex}_usd`).toLowerCase();

/** The base currency of an index: btc for btc_usd. */
export const baseOfIndex = (indexName: string): string => indexName.split('_', 1)[0] ?? '';
