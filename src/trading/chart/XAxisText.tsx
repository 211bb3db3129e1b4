import { memo } from 'react';
import Svg, { Text } from 'react-native-svg';
import { getChartFont } from './chartFont';
import type { Interval } from './linearScale';
import type { XAxisType } from './types';
import { getXAxisLabels } from './xAxisLabels';

export const X_AXIS_HEIGHT = 32;
const BASELINE = 23;

type XAxisTextProps = {
  /** px */
  width: number;
  /** The points' labels in order, and the position of each */
  labels: readonly string[];
  xScale: (label: string) => number | undefined;
  xDomain: Interval;
  xRange: Interval;
  color?: string;
  fontSize: number;
  formattingMethod?: (value: number) => string;
  type: XAxisType;
  steps: number;
};

/** Labels centred on their points, but never beyond the ends of the axis. */
export const XAxisText = memo(function XAxisText({
  width,
  labels,
  xScale,
  xDomain,
  xRange,
  color = 'white',
  fontSize,
  formattingMethod,
  type,
  steps,
}: XAxisTextProps) {
  const { fontFamily, getTextWidth } = getChartFont(fontSize);
  return (
    <Svg width={width} height={X_AXIS_HEIGHT}>
      {getXAxisLabels({ labels, scale: xScale, steps, type, xDomain, xRange }).map(({ value, label, x }) => {
        const text = formattingMethod?.(value) ?? label;
        const textWidth = getTextWidth(text);
        const left = Math.max(0, Math.min(x - textWidth / 2, width - textWidth));
        return (
          <Text key={value} x={left} y={BASELINE} fill={color} fontFamily={fontFamily} fontSize={fontSize}>
            {text}
          </Text>
        );
      })}
    </Svg>
  );
});
