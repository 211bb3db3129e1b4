/*
 * Supplies price ranges and the evenly spaced prices within a range. A range spans the index price
 * and the strikes of the options, and can be widened by half at both ends. To list its prices, a
 * round step is chosen by the width of the range, and both ends are rounded to multiples of that
 * step.
 */
import { range as numbersBelow } from 'd3-array';
import { PositionType } from '../enums';
import { getOptionInstrumentStrike } from '../instruments/instrumentNames';
import { getExtent } from '../lines/getExtent';
import type { AnalyticsPosition } from '../records';

export type PriceRange = { min: number; max: number };

const ROUND_STEPS = [0.01, 0.1, 1, 5, 10, 20, 50, 100, 200, 500, 1000, 10000];
const LOWEST_PRICE = 0.1;

const roundToMultiple = (value: number, step: number): number => Math.round(value / step) * step;

/** Prices in equal steps: up to about 5000, or 150 if reduced. */
export function getDomainForCurrency({ min, max }: PriceRange, isReduced: boolean): number[] {
  const smallest = (max - min) / (isReduced ? 150 : 5000);
  // A range from 30000 to 90000 needs steps above 12, so it gets 20 and 3000 prices; reduced, it
  // needs steps above 400 and gets 500 and 120 prices. The upper end itself is left out.
  const step = ROUND_STEPS.find((roundStep) => roundStep > smallest) ?? 10;
  const [first, ...others] = numbersBelow(roundToMultiple(min, step), roundToMultiple(max, step), step);
  // A minimum can round down to 0. A reduced range from 2 to 302 has a step of 5 and starts with
  // 0.1, 5 and 10.
  return first === undefined ? [] : [Math.max(LOWEST_PRICE, first), ...others];
}

/** The range of the index price and all strikes. */
export function getXAxisMinMax(indexPrice: number, positions: readonly AnalyticsPosition[]): PriceRange {
  const options = positions.filter(({ positionType }) => positionType === PositionType.Option);
  return getExtent([indexPrice, ...options.map(({ instrument }) => getOptionInstrumentStrike(instrument))]);
}

export function getAxisRange(indexPrice: number, positions: readonly AnalyticsPosition[]): PriceRange {
  const { min, max } = getXAxisMinMax(indexPrice, positions);
  return { min: min - 0.5 * min, max: max + 0.5 * max };
}
