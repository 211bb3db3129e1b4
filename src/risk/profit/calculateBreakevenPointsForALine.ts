import type { AnalyticsPosition, MarketDataByName } from '../records';
import { bisection } from './bisection';
import { calculatePositionsPnl, type PnlSettings } from './calculatePositionsPnl';

type Line = [values: readonly number[], pnlOver?: typeof calculatePositionsPnl];

/** Finds the points where the "today" line is 0. `pnlOver` calculates the profit at points of the domain. */
export function calculateBreakevenPointsForALine(
  domain: readonly number[],
  positions: readonly AnalyticsPosition[],
  marketData: MarketDataByName,
  ...[
    type,
    volatilityMode,
    evaluationTime,
    isFromMarkPrice,
    linearMultiplier,
    values,
    pnlOver = calculatePositionsPnl,
  ]: [...PnlSettings, ...Line]
): number[] {
  const settings: PnlSettings = [type, volatilityMode, evaluationTime, isFromMarkPrice, linearMultiplier];
  const profitAt = (point: number) => pnlOver([point], positions, marketData, ...settings).todayLine[0] ?? Number.NaN;
  const points = domain.map((point, index) => ({ point, value: values[index] ?? Number.NaN }));

  const breakevens = [points[0], points.at(-1)].flatMap((end) => (end?.value === 0 ? end.point : []));
  points.forEach((high, index) => {
    const low = points[index - 1];
    const hasCrossed = low && Math.abs(Math.sign(high.value) - Math.sign(low.value)) > 0;
    if (!hasCrossed) return;
    // The line may include more than the profit, such as equity, which is interpolated between the two points
    const restAtLow = low.value - profitAt(low.point);
    const restAtHigh = high.value - profitAt(high.point);
    const width = high.point - low.point;
    const lineAt = (point: number) =>
      profitAt(point) + restAtLow + ((restAtHigh - restAtLow) * (point - low.point)) / width;
    breakevens.push(bisection(low.point, high.point, lineAt, width / 1e6));
  });
  return breakevens;
}
