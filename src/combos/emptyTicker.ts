import type { ComboTicker } from '../model/combos/comboTicker';

/** Stands in for a combo's ticker while there is none: no figure is known. */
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
