/** Route params that the screens for creating an RFQ pass on. */
export const EXAMPLE_RFQ = {
  currency: 'BTC',
  legs: [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy', amount: 200_000, price: 0 }],
  strategy: 'Single Leg',
  formattedStrategyName: 'Future',
  isBasisTrade: false,
  isDiscloseIdentity: false,
};
