import { type ComponentRef, Fragment, useEffect, useMemo, useRef, useState } from 'react';
import { type GestureResponderEvent, ScrollView, StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { theme } from '../../design-system/theme/theme';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { enableSidewaysScrolling } from '../../platform/touch/enableSidewaysScrolling';
import { AnimatedPath } from './AnimatedPath';
import { Cursor } from './Cursor';
import { getChartFont } from './chartFont';
import { Gradient } from './Gradient';
import { RefLines } from './RefLines';
import { getValueScale } from './seriesGeometry';
import type { LineChartSeries, XAxisType } from './types';
import { useLineChart } from './useLineChart';
import { X_AXIS_HEIGHT, XAxisText } from './XAxisText';
import { Y_AXIS_MARGIN, YAxisText } from './YAxisText';
import { getAxisWidth } from './yAxisLabels';

// Sizes are px
type LineChartProps = {
  /** At least one series with at least one point. Pass the same array while nothing in it changes. */
  data: readonly LineChartSeries[];
  /** Width of the whole plot. One that doesn't scroll ignores it and fills the visible width */
  chartWidth: number;
  /** Includes the x axis */
  chartHeight: number;
  /** Visible width, including the y axis */
  containerWidth: number;
  isShowRefLines?: boolean;
  /** Receives the index of the touched point. */
  onCursorChange?: (index: number) => void;
  yAxisTicks?: number;
  refLinesColor?: string;
  zeroLineColor?: string;
  fontSize?: number;
  xAxisType?: XAxisType;
  formatXAxis?: (value: number) => string;
  /** Approximate number of labels on the x axis */
  steps?: number;
  isScrollable?: boolean;
  isTouchable?: boolean;
};

/** Lines with a common x axis. Each series has its own vertical scale; the ticks are those of the first. */
export function LineChart({
  data,
  chartWidth,
  chartHeight,
  containerWidth,
  isShowRefLines = true,
  onCursorChange,
  yAxisTicks = 4,
  refLinesColor = theme.color.darkGray[40],
  zeroLineColor = theme.color.darkGray[10],
  fontSize = 11,
  xAxisType = 'date',
  formatXAxis,
  steps = 12,
  isScrollable = true,
  isTouchable = true,
}: LineChartProps) {
  const plotHeight = chartHeight - X_AXIS_HEIGHT;
  const drawing = useDrawing(data);
  const [cursorX, setCursorX] = useState<number>();

  const yScales = useMemo(() => data.map((series) => getValueScale(series.data, plotHeight)), [data, plotHeight]);
  const secondaryScales = useMemo(
    () =>
      data.slice(1).flatMap(({ formatYAxis, yAxisColor }, index) => {
        const scale = yScales[index + 1];
        return scale ? [{ scale, formattingMethod: formatYAxis, yAxisColor }] : [];
      }),
    [data, yScales],
  );
  const [yScale] = yScales;
  const formatYAxis = data[0]?.formatYAxis;
  const axisWidth = useMemo(
    () =>
      yScale ? getAxisWidth({ yScale, font: getChartFont(fontSize), formatMethod: formatYAxis, secondaryScales }) : 0,
    [yScale, fontSize, formatYAxis, secondaryScales],
  );
  const frameWidth = containerWidth - axisWidth;
  const contentWidth = isScrollable ? chartWidth : frameWidth;
  const geometries = useLineChart({ data, chartWidth: contentWidth, chartHeight: plotHeight });
  const [main] = geometries;

  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  useIsomorphicEffect(() => {
    if (!axisWidth) return;
    const timer = setTimeout(() => scrollView.current?.scrollToEnd({ animated: false }), 0);
    return () => clearTimeout(timer);
  }, [axisWidth]);
  const isShown = Boolean(main);
  useEffect(() => (isShown ? enableSidewaysScrolling(scrollView.current?.getScrollableNode()) : undefined), [isShown]);

  if (!main) return null;

  const placeCursor = ({ nativeEvent }: GestureResponderEvent) => {
    const last = main.labels.length - 1;
    const index = Math.max(0, Math.min(Math.round(nativeEvent.locationX / main.stepX), last));
    setCursorX(last ? index * main.stepX : contentWidth);
    onCursorChange?.(index);
  };
  const removeCursor = () => setCursorX(undefined);

  return (
    <View style={[styles.chart, { width: containerWidth + Y_AXIS_MARGIN }]}>
      <View style={{ width: frameWidth }}>
        <ScrollView
          ref={scrollView}
          horizontal
          // Lets the arrow keys scroll it
          tabIndex={0}
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          onScrollEndDrag={removeCursor}
        >
          <View
            testID="LineChart.plot"
            style={[styles.content, { width: contentWidth }]}
            onStartShouldSetResponder={() => isTouchable}
            onResponderGrant={placeCursor}
            onResponderRelease={removeCursor}
            onResponderTerminate={removeCursor}
          >
            <View style={styles.untouchable}>
              <Svg width={contentWidth} height={plotHeight}>
                {isShowRefLines && (
                  <RefLines
                    yScale={main.yScale}
                    chartWidth={contentWidth}
                    chartHeight={plotHeight}
                    color={refLinesColor}
                    zeroLineColor={zeroLineColor}
                    ticks={yAxisTicks}
                    secondaryScales={secondaryScales}
                  />
                )}
                {data.map(({ color, gradientColors }, index) => {
                  const geometry = geometries[index];
                  if (!geometry) return null;
                  return (
                    // biome-ignore lint/suspicious/noArrayIndexKey: the series have no other names
                    <Fragment key={`${drawing} ${index}`}>
                      <AnimatedPath path={geometry.pathLine} length={geometry.pathLength} color={color} />
                      {data.length === 1 && gradientColors && (
                        <Gradient
                          path={geometry.pathLine}
                          chartWidth={contentWidth}
                          chartHeight={plotHeight}
                          colors={gradientColors}
                        />
                      )}
                      {cursorX !== undefined && <Cursor x={cursorX} heightAt={geometry.heightAt} />}
                    </Fragment>
                  );
                })}
              </Svg>
              <XAxisText
                width={contentWidth}
                labels={main.labels}
                xScale={main.xScale}
                xDomain={main.xLinearDomain}
                xRange={main.xRange}
                color={theme.color.lightGray[200]}
                fontSize={fontSize}
                formattingMethod={formatXAxis}
                type={xAxisType}
                steps={steps}
              />
            </View>
          </View>
        </ScrollView>
      </View>
      <YAxisText
        height={plotHeight}
        width={axisWidth}
        yScale={main.yScale}
        secondaryScales={secondaryScales}
        formattingMethod={formatYAxis}
        ticks={yAxisTicks}
        color={data[0]?.yAxisColor}
        fontSize={fontSize}
      />
    </View>
  );
}

/** Counts the changes of the points. Used as a key, so that new points draw their lines from the start. */
function useDrawing(data: readonly LineChartSeries[]): number {
  const [drawn, setDrawn] = useState({ data, count: 0 });
  if (data === drawn.data) return drawn.count;
  const isSame = data.every((series, index) => series.data === drawn.data[index]?.data);
  const next = { data, count: isSame ? drawn.count : drawn.count + 1 };
  setDrawn(next);
  return next.count;
}

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'flex-start' },
  content: { overflow: 'hidden' },
  // So that a touch tells its place in the whole content
  untouchable: { pointerEvents: 'none' },
});
