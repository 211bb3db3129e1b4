import { useMemo } from 'react';
import { getSeriesGeometry, type SeriesGeometry } from './seriesGeometry';
import type { LineChartSeries } from './types';

type LineChartOptions = {
  data: readonly LineChartSeries[];
  /** px */
  chartWidth: number;
  /** px, of the plot alone */
  chartHeight: number;
  ticks?: number;
};

/** The geometry of each series, on a vertical scale of its own. */
export const useLineChart = ({ data, chartWidth, chartHeight, ticks = 4 }: LineChartOptions): SeriesGeometry[] =>
  useMemo(
    () => data.map((series) => getSeriesGeometry(series, { chartWidth, chartHeight }, ticks)),
    [data, chartWidth, chartHeight, ticks],
  );
