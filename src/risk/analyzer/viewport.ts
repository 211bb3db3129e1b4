/*
 * Finds the part of the chart to show for a range of prices. The range is widened by 90 percent of
 * each end's value, both lines are searched for their extremes within it, and these are widened
 * likewise for the vertical axis.
 */
import type { Currency } from '../enums';
import { getExtent } from '../lines/getExtent';
import { isShownAsMoves } from '../profit/analysedCurrencies';
import type { ChartViewport } from './AnalyzerState';
import type { PriceRange } from './priceDomain';
import type { GraphData } from './selectors';

const MARGIN = 0.9;

/** The lowest and highest value of a line within a part of its domain. */
export const getLineRangeMinMax = (
  lowest: number,
  highest: number,
  domain: readonly number[],
  values: readonly number[],
): PriceRange =>
  getExtent(
    values.filter((_, index) => {
      // Values belong to the domain's points by index. A value without a point is compared with
      // NaN and drops out.
      const point = domain[index] ?? Number.NaN;
      return point >= lowest && point <= highest;
    }),
  );

/** A viewport that fits both lines around a range of prices. */
export function getViewPortFromPnl(
  { chartLines }: Pick<GraphData, 'chartLines'>,
  { min, max }: PriceRange,
  domain: readonly number[],
  currency: Currency,
): ChartViewport {
  // A range from 20000 to 30000 becomes 2000 to 57000.
  const [start, end] = [min - MARGIN * min, max + MARGIN * max];
  const ranges = [chartLines.todayLine, chartLines.expireLine].map(({ values }) =>
    getLineRangeMinMax(start, end, domain, values),
  );
  const lowest = Math.min(...ranges.map((range) => range.min));
  const highest = Math.max(...ranges.map((range) => range.max));
  // The absolute value keeps the margins pointing outwards for losses too: extremes of -100 and 50
  // become -190 and 95.
  return {
    x: isShownAsMoves(currency) ? { start: -1, end: 1 } : { start, end },
    y: { start: lowest - Math.abs(MARGIN * lowest), end: highest + Math.abs(MARGIN * highest) },
  };
}
