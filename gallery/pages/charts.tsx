/*
 * Draws line charts from computed data, so the fixed curves look the same on each load. `points`
 * builds pairs of label and value, `hours` places them on an hourly time axis, and `area` wraps
 * one list as a single series with a gradient. Most of the series are built once when the module
 * loads, while the last sample rebuilds its data from state.
 */
import { useMemo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Button } from '../../src/design-system/buttons/Button';
import { Typography } from '../../src/design-system/text/Typography';
import { theme } from '../../src/design-system/theme/theme';
import { LineChart } from '../../src/trading/chart/LineChart';
import type { LineChartPoint, LineChartSeries } from '../../src/trading/chart/types';
import { Sample, Samples } from '../Samples';

const { primary, error, success, lightGray } = theme.color;
const HOUR = 3_600_000;
/**
 * Date.UTC counts months from 0, so this is 31 December 2024. The 49 hourly points end at midnight
 * UTC on 2 January 2025 and so cross the turn of the year.
 */
const MIDNIGHT = Date.UTC(2024, 11, 31);

const points = (count: number, label: (index: number) => number, value: (index: number) => number): LineChartPoint[] =>
  Array.from({ length: count }, (_, index) => ({ label: String(label(index)), value: value(index) }));
const hours = (count: number, value: (index: number) => number) =>
  points(count, (index) => MIDNIGHT + index * HOUR, value);

const prices: LineChartSeries = {
  data: hours(49, (index) => 95_000 + 800 * Math.sin(index / 5) + 90 * Math.cos(index * 2)),
  color: error[200],
  yAxisColor: lightGray[200],
};
const rates: LineChartSeries = {
  data: hours(49, (index) => 0.004 + 0.01 * Math.cos(index / 7)),
  color: success[200],
  // Values lie between -0.006 and 0.014, so with two decimals many labels would read the same.
  formatYAxis: (value) => value.toFixed(3),
};
const both = [prices, rates];

const area = (data: LineChartPoint[]): LineChartSeries[] => [
  { data, color: primary[200], gradientColors: [primary[200], 'transparent'] },
];
/**
 * The value rests on its floor of -1200 up to index 10 (20,000 - 21,500 = -1500, clamped), then
 * becomes 500 at index 11 and 18,500 at index 20.
 */
const profit = area(
  points(
    21,
    (index) => 80_000 + index * 2000,
    (index) => Math.max(-1200, index * 2000 - 21_500),
  ),
);
/**
 * The lowest and highest values are equal here, so the chart gets a value range of zero to scale.
 */
const level = area(hours(9, () => 100));
const single = area(hours(1, () => 0));

export function Page() {
  const containerWidth = useWindowDimensions().width - 40;
  const [touched, setTouched] = useState<number>();
  const [count, setCount] = useState(8);
  // Eight points give 0, 1, 2, 0, 1, 2, 0, 1. The memo keeps the same array until the count
  // changes.
  const fewer = useMemo(() => area(hours(count, (index) => index % 3)), [count]);
  const fixed = { chartWidth: 320, chartHeight: 200, containerWidth, isScrollable: false };
  return (
    <Samples>
      <Sample title="Two series that scroll">
        <Typography testID="touched">{touched === undefined ? 'Touch a point' : `Point ${touched}`}</Typography>
        <LineChart
          data={both}
          chartWidth={1200}
          chartHeight={260}
          containerWidth={containerWidth}
          onCursorChange={setTouched}
        />
      </Sample>
      <Sample title="Numbers on the x axis, no touch">
        <LineChart {...fixed} data={profit} xAxisType="number" steps={5} isTouchable={false} />
      </Sample>
      <Sample title="Equal values">
        <LineChart {...fixed} data={level} steps={4} />
      </Sample>
      <Sample title="One point">
        <LineChart {...fixed} data={single} />
      </Sample>
      <Sample title={`${count} points`}>
        <LineChart {...fixed} data={fewer} steps={4} />
        <Button small onPress={() => setCount(count + 1)}>
          One more
        </Button>
      </Sample>
    </Samples>
  );
}
