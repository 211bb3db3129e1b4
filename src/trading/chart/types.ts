export type LineChartPoint = {
  /** Names the point on the x axis: a time in ms since the epoch, or a number, written in decimal */
  label: string;
  value: number;
};

/** Its points stand in the order of x, evenly spaced whatever their labels say. */
export type LineChartSeries = {
  /** Another list, even an equal one, counts as new data and makes the lines draw themselves anew */
  data: readonly LineChartPoint[];
  color: string;
  /** Runs straight from point to point, for lines with corners */
  isStraight?: boolean;
  /** Top and bottom of the area under the line, which only a chart of one series has */
  gradientColors?: readonly [top: string, bottom: string];
  formatYAxis?: (value: number) => string;
  yAxisColor?: string;
};

export type XAxisType = 'date' | 'number';
