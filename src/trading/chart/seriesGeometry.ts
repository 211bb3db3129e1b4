import { extent, nice } from 'd3-array';
import { curveBumpX, curveLinear, line } from 'd3-shape';
import { type Interval, type LinearScale, linearScale } from './linearScale';
import type { LineChartPoint, LineChartSeries } from './types';

/** The layout of one series in a plot. All lengths are px. */
export type SeriesGeometry = {
  labels: readonly string[];
  /** Position of the point with this label */
  xScale: (label: string) => number | undefined;
  /** Distance between neighbouring points */
  stepX: number;
  /** Labels of the first and the last point, as numbers */
  xLinearDomain: Interval;
  xRange: Interval;
  yScale: LinearScale;
  /** The curve as SVG path text */
  pathLine: string;
  /** Length of the curve, or slightly more */
  pathLength: number;
  /** The curve's y at `x`; 0 outside of the curve */
  heightAt: (x: number) => number;
};

type Size = { chartWidth: number; chartHeight: number };

const MARGIN = 0.1;

/** The range of the values plus a margin, in round numbers. Equal values get a margin, too. */
function valueDomain(values: readonly number[], tickCount: number): Interval {
  const [min = 0, max = 0] = extent(values);
  const margin = MARGIN * (max - min || Math.abs(max) || 1);
  return nice(min - margin, max + margin, tickCount);
}

/** The vertical scale of a series, whatever the width of the plot. */
export const getValueScale = (data: readonly LineChartPoint[], chartHeight: number, tickCount = 4): LinearScale =>
  linearScale(
    valueDomain(
      data.map(({ value }) => value),
      tickCount,
    ),
    [chartHeight, 0],
  );

// One segment of d3's `curveBumpX`: the share of its width and of its height that it has covered at `t`, from 0 to 1
const shareOfWidth = (t: number) => 1.5 * t - 1.5 * t ** 2 + t ** 3;
const shareOfHeight = (t: number) => 3 * t ** 2 - 2 * t ** 3;

/** The `t` at which the curve has covered this share of its width. */
function solve(share: number): number {
  let [low, high] = [0, 1];
  while (high - low > 1e-4) {
    const middle = (low + high) / 2;
    if (shareOfWidth(middle) < share) low = middle;
    else high = middle;
  }
  return high;
}

const PIECES = Array.from({ length: 9 }, (_, index) => index / 8);

/** An upper bound for a segment's length: its chords add up to less than the curve, but by less than 1%. */
function bumpLength(width: number, height: number): number {
  const positions = PIECES.map((t) => [shareOfWidth(t) * width, shareOfHeight(t) * height] as const);
  const chords = positions.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = positions[index] ?? [0, 0];
    return Math.hypot(x - fromX, y - fromY);
  });
  return 1.01 * chords.reduce((sum, chord) => sum + chord, 0);
}

/** The first point stands at the left end of the plot and the last one at its right end. */
export function getSeriesGeometry(
  { data, isStraight }: Pick<LineChartSeries, 'data' | 'isStraight'>,
  { chartWidth, chartHeight }: Size,
  tickCount: number,
): SeriesGeometry {
  const values = data.map(({ value }) => value);
  const yScale = getValueScale(data, chartHeight, tickCount);
  const stepX = chartWidth / Math.max(data.length - 1, 1);
  // A single value becomes a level line with its point at the right end
  const heights = (values.length === 1 ? [...values, ...values] : values).map(yScale.toPixels);
  const labels = data.map(({ label }) => label);
  const positions = new Map(labels.map((label, index) => [label, labels.length === 1 ? chartWidth : index * stepX]));

  return {
    labels,
    xScale: (label) => positions.get(label),
    stepX,
    xLinearDomain: [Number(labels[0]), Number(labels.at(-1))],
    xRange: [0, chartWidth],
    yScale,
    pathLine:
      line<number>(
        (_, index) => index * stepX,
        (height) => height,
      ).curve(isStraight ? curveLinear : curveBumpX)(heights) ?? '',
    pathLength: heights.slice(1).reduce((sum, to, index) => sum + bumpLength(stepX, to - (heights[index] ?? to)), 0),
    heightAt: (x) => {
      const index = Math.min(Math.floor(x / stepX), heights.length - 2);
      const [from, to] = [heights[index], heights[index + 1]];
      if (from === undefined || to === undefined) return 0;
      const share = x / stepX - index;
      return from + (isStraight ? share : shareOfHeight(solve(share))) * (to - from);
    },
  };
}
