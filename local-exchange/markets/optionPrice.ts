/*
 * Values an option from its forward price, with one formula whose sign flips between calls and
 * puts and a polynomial approximation for the normal distribution.
 */
import type { Greeks } from '../../src/api-client/types/instruments.ts';

/** Cumulative standard normal distribution, accurate to seven decimals. */
function normal(x: number): number {
  const t = 1 / (1 + 0.2316419 * Math.abs(x));
  const tail =
    density(x) * t * (0.31938153 + t * (-0.356563782 + t * (1.781477937 + t * (-1.821255978 + t * 1.330274429))));
  // The polynomial gives the tail beyond |x|, which is mirrored for positive x.
  return x > 0 ? 1 - tail : tail;
}

const density = (x: number) => Math.exp((-x * x) / 2) / Math.sqrt(2 * Math.PI);

export type OptionTerms = { forward: number; strike: number; years: number; volatility: number; isCall: boolean };

/**
 * Black-76 price and greeks, in the currency of the forward price. Vega and rho are per percentage point, theta is per
 * day.
 */
export function optionPrice(terms: OptionTerms): { price: number; greeks: Greeks } {
  const { forward, strike, years, volatility, isCall } = terms;
  const sign = isCall ? 1 : -1;
  // From expiry on, only the intrinsic value is left. Going on would divide by a `spread` of zero.
  if (years <= 0) {
    const price = Math.max(0, sign * (forward - strike));
    return { price, greeks: { delta: price > 0 ? sign : 0, gamma: 0, vega: 0, theta: 0, rho: 0 } };
  }
  const spread = volatility * Math.sqrt(years);
  const d1 = Math.log(forward / strike) / spread + spread / 2;
  const d2 = d1 - spread;
  // With forward and strike at 100, a volatility of 0.5 and one year, `d1` is 0.25 and `d2` is
  // -0.25, so a call costs 100 * (0.5987 - 0.4013) = 19.74.
  const price = sign * (forward * normal(sign * d1) - strike * normal(sign * d2));
  return {
    price: Math.max(0, price),
    greeks: {
      delta: sign * normal(sign * d1),
      gamma: density(d1) / (forward * spread),
      vega: (forward * density(d1) * Math.sqrt(years)) / 100,
      theta: (-forward * density(d1) * volatility) / (2 * Math.sqrt(years)) / 365,
      rho: (sign * strike * years * normal(sign * d2)) / 100,
    },
  };
}
