import type { ComboTicker } from '../model/combos/comboTicker';

/** Replaces a combo's ticker while there is none: all figures are unknown. */
export const emptyTicker = (): ComboTicker => ({
  instrumentName: '',
  greeks: {
    delta: undefined,
    theta: undefined,
    vega: undefined,
    netDelta: undefined,
    rho: undefined,
    gamma: undefined,
  },
  priceSpread: {
    askPrice: undefined,
    askSize: 0,
    bidPrice: undefined,
    bidSize: 0,
    mark: undefined,
    impliedBid: undefined,
    impliedAsk: undefined,
  },
  underlyingPrice: undefined,
});
