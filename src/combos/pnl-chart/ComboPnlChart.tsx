/*
 * Draws the profit curve of a combo's legs as a line chart. The legs go through useComboPnl, whose
 * prices and profits are paired into points and wrapped in a single series. The chart's width
 * follows the window up to the column width.
 */
import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { COLUMN_WIDTH } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { ComboLeg } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { LineChart } from '../../trading/chart/LineChart';
import type { LineChartPoint, LineChartSeries } from '../../trading/chart/types';
import { formatComboXAxisLabels } from './formatComboXAxisLabels';
import { type ComboPnlData, useComboPnl } from './useComboPnl';

const { primary, lightGray } = theme.color;

// px
const CHART_HEIGHT = 200;
/**
 * The space at both sides of the chart: 16 for the sheet's padding, 1 for the box's border and 5
 * for the chart's own padding make 22, twice that 44. Change it together with those styles.
 */
const CHART_MARGINS = 44;

/**
 * Pairs the two arrays by index, so they must be equally long: domain [54000, 54100] with values
 * [0.1, 0.2] gives the points 54000 at 0.1 and 54100 at 0.2.
 */
const getChartDataFromPnl = ({ domain, values }: ComboPnlData): LineChartPoint[] =>
  values.map((value, index) => ({ label: String(domain[index]), value }));

/** The profit of one unit of a combo at expiry, over the index price. Renders nothing until it is known. */
export function ComboPnlChart({ comboLegs }: { comboLegs: readonly ComboLeg[] }) {
  const pnl = useComboPnl(comboLegs);
  // Keeps the same series until the profit changes, so a resized window doesn't rebuild the
  // points.
  const series = useMemo(
    (): LineChartSeries[] =>
      pnl ? [{ data: getChartDataFromPnl(pnl), color: primary[200], yAxisColor: lightGray[0], isStraight: true }] : [],
    [pnl],
  );
  // A window 390 wide, if narrower than the column, leaves 346.
  const containerWidth = Math.min(useWindowDimensions().width, COLUMN_WIDTH) - CHART_MARGINS;
  // Covers both a missing profit and one without any known value. It has to stay below the hooks,
  // which must run on every render.
  if (!series[0]?.data.length) return null;

  // The first leg decides the currency shown for the whole combo.
  const currency = ZolvantTypes.splitInstrument(comboLegs[0]?.instrument_name)?.settlement_currency;
  return (
    <VStack space={1} style={styles.chart} testID="ComboPnlChart">
      <HStack justifyContent="space-between">
        <Typography variant="subtitle1">{t('comboPnlChart.title')}</Typography>
        <VStack alignItems="flex-end">
          <Typography variant="helperText" color={lightGray[80]}>{`$, ${t('comboPnlChart.indexPrice')}`}</Typography>
          <Typography variant="helperText">{`${currency}, ${t('comboPnlChart.pnl')}`}</Typography>
        </VStack>
      </HStack>
      <LineChart
        data={series}
        chartWidth={containerWidth}
        chartHeight={CHART_HEIGHT}
        containerWidth={containerWidth}
        xAxisType="number"
        steps={5}
        formatXAxis={formatComboXAxisLabels}
        isScrollable={false}
        isTouchable={false}
      />
    </VStack>
  );
}

const styles = StyleSheet.create({ chart: { paddingHorizontal: 5, paddingTop: 8 } });
