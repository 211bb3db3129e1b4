import type { Greeks, TickerRecord } from '../../api-client/types/instruments.ts';
import { floatSubs } from '../numbers/decimalArithmetic.ts';
import type { ComboLeg } from './comboNames.ts';
import { sumOverLegs } from './sumOverLegs.ts';

/** Undefined if it is not known yet, or if the exchange doesn't provide it. */
type Figure = number | undefined;

export type ComboTicker = {
  /** Empty for a structure without a name. */
  instrumentName: string;
  greeks: Record<keyof Greeks | 'netDelta', Figure>;
  priceSpread: {
    askPrice: Figure;
    askSize: number;
    bidPrice: Figure;
    bidSize: number;
    mark: Figure;
    impliedBid: Figure;
    impliedAsk: Figure;
  };
  /** -1 in a ticker computed from legs. */
  underlyingPrice: Figure;
  indexPrice?: number;
};

/** By instrument name. */
export type ComboTickers = Readonly<Record<string, ComboTicker | undefined>>;

/** Converts a ticker record. An empty side of the book has no price. */
export function transformTickerResponse(ticker: TickerRecord): ComboTicker {
  const { delta, gamma, vega, theta, rho } = ticker.greeks ?? {};
  const isOptionOrCombo = ticker.instrument_name.split('-').length === 4;
  return {
    instrumentName: ticker.instrument_name,
    greeks: {
      delta: delta || 0,
      gamma: gamma || 0,
      vega: vega || 0,
      theta: theta || 0,
      rho: rho || 0,
      netDelta: isOptionOrCombo ? floatSubs(delta || 0, ticker.mark_price) : 0,
    },
    priceSpread: {
      askPrice: ticker.best_ask_amount > 0 ? ticker.best_ask_price : undefined,
      askSize: ticker.best_ask_amount,
      bidPrice: ticker.best_bid_amount > 0 ? ticker.best_bid_price : undefined,
      bidSize: ticker.best_bid_amount,
      mark: ticker.mark_price,
      impliedBid: ticker.implied_bid,
      impliedAsk: ticker.implied_ask,
    },
    underlyingPrice: ticker.underlying_price,
    indexPrice: ticker.index_price,
  };
}

/**
 * Calculates a combo's ticker from its legs. A figure is undefined unless all legs have it. `comboId` "FS" is a futures
 * spread, which has no net delta.
 */
export function calculateComboTicker(
  combo: { comboId?: string } | undefined,
  tickers: ComboTickers,
  legs: readonly ComboLeg[],
  instrumentName: string,
): ComboTicker {
  const sumOf = sumOverLegs(legs);
  const sum = (figureOf: (ticker: ComboTicker, isBought: boolean) => Figure): Figure => {
    if (legs.length === 0) return undefined;
    return sumOf(({ instrument_name, amount }) => {
      const ticker = tickers[instrument_name];
      return ticker && figureOf(ticker, amount > 0);
    });
  };

  return {
    instrumentName,
    greeks: {
      delta: sum(({ greeks }) => greeks.delta),
      gamma: sum(({ greeks }) => greeks.gamma),
      vega: sum(({ greeks }) => greeks.vega),
      theta: sum(({ greeks }) => greeks.theta),
      rho: sum(({ greeks }) => greeks.rho),
      netDelta: combo?.comboId === 'FS' ? 0 : sum(({ greeks }) => greeks.netDelta),
    },
    priceSpread: {
      askPrice: undefined,
      askSize: 0,
      bidPrice: undefined,
      bidSize: 0,
      mark: sum(({ priceSpread }) => priceSpread.mark),
      impliedBid: sum(({ priceSpread }, isBought) => (isBought ? priceSpread.bidPrice : priceSpread.askPrice)),
      impliedAsk: sum(({ priceSpread }, isBought) => (isBought ? priceSpread.askPrice : priceSpread.bidPrice)),
    },
    underlyingPrice: -1,
  };
}

/** The combo's own ticker if `tickers` has it, else one calculated from the legs. The app doesn't use it. */
export function getComboTicker(
  combo: { comboId?: string } | undefined,
  tickers: ComboTickers,
  legs: readonly ComboLeg[],
  instrumentName: string,
): ComboTicker {
  const own = instrumentName ? tickers[instrumentName] : undefined;
  return own ?? calculateComboTicker(combo, tickers, legs, instrumentName);
}
