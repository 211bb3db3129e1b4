import { OptionType } from '../enums';
import { CND } from './normalDistribution';

// Avoids a division by 0 for options that expire now, by pricing them some tenths of a second earlier
const SHORTEST_TIME = 1e-8;

/** The terms d1 and d2 of the Black-Scholes formula. */
export function getDistances(spot: number, strike: number, years: number, rate: number, volatility: number) {
  const deviation = volatility * Math.sqrt(years);
  const d1 = (Math.log(spot / strike) + (rate + volatility ** 2 / 2) * years) / deviation;
  return { d1, d2: d1 - deviation };
}

/**
 * Option price in the currency of the strike. Rate and volatility are annual fractions; use rate 0 with a forward
 * price.
 */
export function blackScholes(
  type: OptionType,
  spot: number,
  strike: number,
  years: number,
  rate: number,
  volatility: number,
): number {
  const time = years || SHORTEST_TIME;
  const presentStrike = strike * Math.exp(-rate * time);
  const sign = type === OptionType.CALL ? 1 : -1;
  if (volatility === 0) return Math.max(0, sign * (spot - presentStrike));
  const { d1, d2 } = getDistances(spot, strike, time, rate, volatility);
  return sign * (spot * CND(sign * d1) - presentStrike * CND(sign * d2));
}
