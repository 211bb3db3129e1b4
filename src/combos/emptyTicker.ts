import type { ComboTicker } from '../model/combos/comboTicker';

/** Stands in for a combo's ticker until its first report. */
export const emptyTicker = (): ComboTicker => ({
  instrumentName: '',
  greeks: { delta: 1, theta: 0, vega: 0, netDelta: 0, rho: 0, gamma: 0 },
  priceSpread: {
    askPrice: undefined,
    askSize: 0,
    bidPrice: undefined,
    bidSize: 0,
    mark: 0,
    impliedBid: undefined,
    impliedAsk: undefined,
  },
  underlyingPrice: 0,
});
