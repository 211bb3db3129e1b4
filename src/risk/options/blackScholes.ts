import { OptionType } from '../enums';
import { CND } from './normalDistribution';

// An option that expires now is priced some tenths of a second before
const SHORTEST_TIME = 1e-8;

/** The distances, in standard deviations, on which prices and greeks rest. */
export function getDistances(spot: number, strike: number, years: number, rate: number, volatility: number) {
  const deviation = volatility * Math.sqrt(years);
  const d1 = (Math.log(spot / strike) + (rate + volatility ** 2 / 2) * years) / deviation;
  return { d1, d2: d1 - deviation };
}

/** In the currency of the strike. The rate and the volatility are fractions a year; a forward price takes the rate 0. */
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
