import { Line } from 'react-native-svg';
import type { LinearScale } from './linearScale';
import { getZeroHeight, type SecondaryScale } from './yAxisLabels';

type RefLinesProps = {
  yScale: LinearScale;
  chartWidth: number;
  chartHeight: number;
  color: string;
  zeroLineColor: string;
  ticks: number;
  secondaryScales: readonly SecondaryScale[];
};

const LEFT = 10;

/** A line at each tick of the first series, and one at the zero of each other series. */
export function RefLines({
  yScale,
  chartWidth,
  chartHeight,
  color,
  zeroLineColor,
  ticks,
  secondaryScales,
}: RefLinesProps) {
  const drawLine = (key: string, y: number | undefined, stroke: string) =>
    y === undefined ? null : <Line key={key} x1={LEFT} x2={chartWidth} y1={y} y2={y} stroke={stroke} strokeWidth={1} />;
  return (
    <>
      {yScale.ticks(ticks).map((tick) => drawLine(`tick ${tick}`, yScale.toPixels(tick), color))}
      {secondaryScales.map((secondary, index) =>
        drawLine(`zero ${index}`, getZeroHeight(secondary, chartHeight), zeroLineColor),
      )}
    </>
  );
}
