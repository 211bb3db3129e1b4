export type LineChartPoint = {
  /** The point's x value as text: a time in ms since the epoch, or a decimal number */
  label: string;
  value: number;
};

/** Points are in ascending order of x, and evenly spaced whatever their labels say. */
export type LineChartSeries = {
  /** A new array, even an equal one, counts as new data and makes the lines draw themselves again */
  data: readonly LineChartPoint[];
  color: string;
  /** Straight lines from point to point instead of a curve */
  isStraight?: boolean;
  /** For the area under the line. Ignored in a chart of several series */
  gradientColors?: readonly [top: string, bottom: string];
  formatYAxis?: (value: number) => string;
  yAxisColor?: string;
};

export type XAxisType = 'date' | 'number';
