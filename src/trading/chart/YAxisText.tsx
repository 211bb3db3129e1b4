import { memo } from 'react';
import Svg, { Text } from 'react-native-svg';
import { getChartFont } from './chartFont';
import type { LinearScale } from './linearScale';
import { getYAxisLabels, type SecondaryScale } from './yAxisLabels';

type YAxisTextProps = {
  /** px of the plot */
  height: number;
  /** px of the widest label */
  width: number;
  yScale: LinearScale;
  secondaryScales?: readonly SecondaryScale[];
  formattingMethod?: (value: number) => string;
  ticks?: number;
  color?: string;
  fontSize: number;
};

export const Y_AXIS_MARGIN = 8;
const GAP = 4;

export const YAxisText = memo(function YAxisText({
  height,
  width,
  yScale,
  secondaryScales = [],
  formattingMethod,
  ticks,
  color = 'white',
  fontSize,
}: YAxisTextProps) {
  const font = getChartFont(fontSize);
  const colors = [color, ...secondaryScales.map(({ yAxisColor = 'white' }) => yAxisColor)];
  const labels = getYAxisLabels({
    yScale,
    font,
    formatMethod: formattingMethod,
    secondaryScales,
    ticks,
    plotHeight: height,
  });
  return (
    <Svg width={width + Y_AXIS_MARGIN} height={height}>
      {labels.map(({ text, y, series, isBold }) => (
        <Text
          key={`${series} ${y}`}
          x={width + GAP}
          y={y}
          fill={colors[series]}
          fontFamily={isBold ? 'Roboto-Bold' : font.fontFamily}
          fontSize={fontSize}
          textAnchor="end"
        >
          {text}
        </Text>
      ))}
    </Svg>
  );
});
