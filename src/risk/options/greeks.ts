import { OptionType, PositionType } from '../enums';
import { getTimeInYearsBetweenDates } from '../instruments/impliedRates';
import {
  getExpiryTimestampFromInstrumentString,
  getOptionInstrumentProperties,
  isLinearOptionInstrument,
} from '../instruments/instrumentNames';
import type { AnalyticsMarketData } from '../records';
import { getDistances } from './blackScholes';
import { CND, NormalDist } from './normalDistribution';

/** Vega and rho are per percentage point, theta is per day. */
export type OptionGreeks = { delta: number; gamma: number; theta: number; rho: number; vega: number };

export type PositionGreeks = OptionGreeks & { netDelta: number };

const DAY_IN_YEARS = 0.002739726;

/** Greeks of one option. Rate and volatility are annual fractions. */
export function calculateOptionGreeks(
  type: OptionType,
  price: number,
  strike: number,
  years: number,
  rate: number,
  volatility: number,
): OptionGreeks {
  const { d1, d2 } = getDistances(price, strike, years, rate, volatility);
  const density = NormalDist.pdf(d1);
  const root = Math.sqrt(years);
  const sign = type === OptionType.CALL ? 1 : -1;
  const theta = -(price * volatility * density) / (2 * root) / 365;
  return {
    delta: sign * CND(sign * d1),
    gamma: density / (price * volatility * root),
    vega: 0.01 * price * root * density,
    // On the last day, theta only covers the time that is left
    theta: years > DAY_IN_YEARS ? theta : (theta * years) / DAY_IN_YEARS,
    rho: 0.01 * sign * strike * years * Math.exp(-rate * years) * CND(sign * d2),
  };
}

/**
 * Greeks of a position. The net delta subtracts the value of an inverse option, which is in the coin. With
 * `isGammaInUsd`, gamma is the profit in dollars that it causes on a price move of 1 %.
 */
export function getGreeks(
  amount: number,
  type: PositionType,
  isGammaInUsd: boolean,
  name: string,
  { markPrice, underlyingPrice, volatility }: AnalyticsMarketData,
  _evaluationTime: number,
  now: number,
): PositionGreeks {
  if (type !== PositionType.Option) {
    const coins = amount / markPrice;
    return { delta: coins, netDelta: coins, gamma: 0, vega: 0, theta: 0, rho: 0 };
  }
  const { strike, optionType } = getOptionInstrumentProperties(name);
  const years = getTimeInYearsBetweenDates(now, getExpiryTimestampFromInstrumentString(name));
  const unit = calculateOptionGreeks(optionType, underlyingPrice, strike, years, 0, volatility / 100);
  const coinValue = isLinearOptionInstrument(name) ? 0 : markPrice;
  return {
    delta: unit.delta * amount,
    netDelta: (unit.delta - coinValue) * amount,
    gamma: unit.gamma * amount * (isGammaInUsd ? 0.5 * (0.01 * underlyingPrice) ** 2 : 1),
    vega: unit.vega * amount,
    theta: unit.theta * amount,
    rho: unit.rho * amount,
  };
}
