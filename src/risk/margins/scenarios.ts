import { exchangeNow } from '../../api-client/client/exchangeClock';
import type { OptionType } from '../enums';
import { getTimeInYearsBetweenDates } from '../instruments/impliedRates';
import {
  getExpiryTimestampFromInstrumentString,
  getOptionInstrumentProperties,
  isLinearOptionInstrument,
} from '../instruments/instrumentNames';
import { getExtent } from '../lines/getExtent';
import { blackScholes } from '../options/blackScholes';
import type { AnalyticsMarketData, AnalyticsPosition } from '../records';
import { getMarginParams } from './marginParams';

/** Profits by price move, each with lower, unchanged and higher volatility. */
export type ScenarioMatrix = [down: number, unchanged: number, up: number][];

export type WorstColumn = { moveIndex: number; volChangeIndex: number };

export const createEmptyTotalRow = (count: number): ScenarioMatrix => Array.from({ length: count }, () => [0, 0, 0]);

/** Profits of an inverse future, which don't depend on the volatility. */
export const calculateFutureRiskValues = (
  amount: number,
  moves: readonly number[],
  markPrice: number,
): ScenarioMatrix =>
  moves.map((move) => {
    const profit = (move / (1 + move)) * (amount / markPrice);
    return [profit, profit, profit];
  });

/** Applies a relative change to a volatility. The change is larger the closer the expiry is. */
export function calculateSimulatedVolatility(change: number, days: number, volatility: number): number {
  if (days <= 0) return volatility;
  return Math.max(1 + change * (30 / days) ** (days < 30 ? 0.3 : 0.13), 0) * volatility;
}

type SimulatedOption = {
  position: AnalyticsPosition;
  optionType: OptionType;
  strike: number;
  years: number;
  markPrice: number;
};

/** Profit of an option relative to its current mark price, in the unit that it is quoted in. */
export function calculateOptionPmMargin(option: SimulatedOption, price: number, volatility: number): number {
  const { position, optionType, strike, years, markPrice } = option;
  const value = blackScholes(optionType, price, strike, years, 0, volatility);
  const quoted = isLinearOptionInstrument(position.instrument) ? value : value / price;
  return (quoted - markPrice) * position.amount;
}

export function calculateOptionRiskValues(
  position: AnalyticsPosition,
  moves: readonly number[],
  { underlyingPrice, markPrice, volatility }: AnalyticsMarketData,
): ScenarioMatrix {
  const { instrument } = position;
  const { volatilityRangeDown, volatilityRangeUp } = getMarginParams(instrument);
  const expiry = getExpiryTimestampFromInstrumentString(instrument);
  const years = Math.max(0, getTimeInYearsBetweenDates(exchangeNow(), expiry));
  const option = { position, ...getOptionInstrumentProperties(instrument), years, markPrice };
  return moves.map((move) => {
    const profitAfter = (change: number) =>
      calculateOptionPmMargin(
        option,
        underlyingPrice * (1 + move),
        calculateSimulatedVolatility(change, years * 365, volatility / 100),
      );
    return [profitAfter(volatilityRangeDown), profitAfter(0), profitAfter(volatilityRangeUp)];
  });
}

/** Finds the lowest value of a matrix, the first one if there are several. */
export function getWorstPMColumn(matrix: ScenarioMatrix): { worstColumn: WorstColumn; min: number; max: number } {
  const { min, max } = getExtent(matrix.flat());
  const moveIndex = Math.max(
    0,
    matrix.findIndex((row) => row.includes(min)),
  );
  const volChangeIndex = Math.max(0, matrix[moveIndex]?.indexOf(min) ?? 0);
  return { worstColumn: { moveIndex, volChangeIndex }, min, max };
}
