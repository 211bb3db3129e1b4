/*
 * Shows the index price and the funding rate of one perpetual as two lines, with the values at the
 * cursor above them. The chosen currency leads to its perpetuals, and the chosen one, or else the
 * first, goes with the time range to useFundingRate. Fetched data come back as two series and also
 * place the cursor on the newest point, after which LineChart moves it. The header's refresh
 * button calls the same hook's reload.
 */
import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { IconButton } from '../../design-system/press/IconButton';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { Typography } from '../../design-system/text/Typography';
import { COLUMN_WIDTH, HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { formatEquity } from '../../model/numbers/formatEquity';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useAppNavigation } from '../../navigation/routes';
import { dayjs } from '../../platform/dates/dayjs';
import { useAppSelector } from '../../store/hooks';
import { futuresForCurrencyPairSelector } from '../../store/selectors/inventorySelectors';
import { LineChart } from '../../trading/chart/LineChart';
import type { LineChartPoint, LineChartSeries } from '../../trading/chart/types';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { FUNDING_RATE_RANGE, type FundingRateRange, useFundingRate } from './useFundingRate';

const { error, success, lightGray } = theme.color;
const { RANGE_8H, RANGE_24H, RANGE_1M } = FUNDING_RATE_RANGE;

// px
const CHART = { width: 2000, height: 350 };
const CHART_MARGINS = 36;

/** The names of the perpetuals in a record that is keyed by instrument name. */
const getPerpetualInstruments = (instruments: Readonly<Record<string, unknown>>): string[] =>
  Object.keys(instruments).filter((name) => name.includes('PERPETUAL'));

/**
 * The label of a point is its timestamp in milliseconds as text, so '1000' gives 0:00 UTC, 01
 * January 1970. Without a point under the cursor a dash is shown.
 */
const formatTime = (point: LineChartPoint | undefined) =>
  point ? dayjs.utc(Number(point.label)).format('H:mm [UTC], DD MMMM YYYY') : '-';

type FundingRateChartProps = {
  /** Upper or lower case */
  currency?: string;
  /**
   * Shown first. If it is left out, the first perpetual of the currency is taken.
   */
  instrument?: string;
};

/** The funding rate that longs pay to shorts of a perpetual, now and over time, with the index price. */
export function FundingRateChart({ currency = 'BTC', instrument }: FundingRateChartProps) {
  // Currency and instrument share one state, so that a new currency drops the old instrument in
  // the same update and no render combines the two. The props give the first choice; later changes
  // to them have no effect while the chart is mounted.
  const [choice, setChoice] = useState<{ currency: string; instrument?: string }>({
    currency: currency.toUpperCase(),
    instrument,
  });
  const futures = useAppSelector((state) => futuresForCurrencyPairSelector(state, choice.currency));
  const perpetuals = useMemo(() => getPerpetualInstruments(futures), [futures]);
  // Undefined when the currency has no perpetual. The hook then requests nothing and returns empty
  // data, and the chart is left out.
  const selectedInstrument = choice.instrument ?? perpetuals[0];
  const [range, setRange] = useState<FundingRateRange>(RANGE_8H);

  // The cursor carries the currency and range it was set for. After a change of either, the old
  // index no longer counts, although the previous range's chart may stay until the new data
  // arrive.
  const [cursor, setCursor] = useState<{ currency: string; range: string; index: number }>();
  const isCursorCurrent = cursor?.currency === choice.currency && cursor.range === range;
  // No point has the index -1, so reading the data there gives undefined and the values and the
  // time appear as unknown.
  const cursorIndex = isCursorCurrent ? cursor.index : -1;
  const moveCursor = (index: number) => setCursor({ currency: choice.currency, range, index });

  // The callback moves the cursor to the last point: 3 points give index 2, and no points give -1.
  // One index serves both series because the hook builds them from the same entries in the same
  // order.
  const { indexPriceData, interestRateData, interest8h, currentInterest, getFundingData } = useFundingRate(
    selectedInstrument,
    range,
    (points) => moveCursor(points.length - 1),
  );

  const navigation = useAppNavigation();
  // The button sits in the navigation header, outside this component's own output, so it has to be
  // set again whenever getFundingData changes. Otherwise it would go on calling the reload of an
  // earlier render.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          testID="refresh"
          icon="refresh"
          size={22}
          touchHeight={HEADER_HEIGHT}
          aria-label={t('FundingRateChart.refresh')}
          onPress={() => void getFundingData()}
        />
      ),
    });
  }, [navigation, getFundingData]);

  // Moving the cursor renders this component again. The memo hands LineChart the same array until
  // the data themselves change. The colours match the marks of the two read-outs below; the red of
  // the index price does not stand for an error.
  const series = useMemo(
    (): LineChartSeries[] => [
      {
        data: indexPriceData,
        color: error[200],
        formatYAxis: (value) => formatEquity(value, 0, 2, true),
        yAxisColor: lightGray[200],
      },
      {
        data: interestRateData,
        color: success[200],
        // The values are percentages already: a fraction of 0.00007 arrives here as 0.007, which
        // three decimals can still show.
        formatYAxis: (value) => formatNumber(value, 3),
        yAxisColor: lightGray[0],
      },
    ],
    [indexPriceData, interestRateData],
  );
  // Wide windows are capped at the column width. The margins are then taken off for the chart's
  // container, so a width of 400 leaves 364.
  const screenWidth = Math.min(useWindowDimensions().width, COLUMN_WIDTH);

  return (
    <VStack space={2}>
      <HStack justifyContent="space-between">
        <Typography variant="subtitle1">
          {t('FundingRateChart.instrumentName', { selectedCurrency: choice.currency })}
        </Typography>
        <CurrencySelect
          currency={choice.currency}
          kind="ALL"
          hideAll
          onChange={(next) => {
            // Choosing the current currency again would otherwise throw away the chosen instrument
            // and return to the first perpetual.
            if (next !== choice.currency) setChoice({ currency: next });
          }}
        />
      </HStack>
      {perpetuals.length > 1 && (
        <BottomSheetSelect
          title={t('FundingRateChart.selectInstrument')}
          options={perpetuals.map((name) => ({ value: name, label: name }))}
          value={selectedInstrument}
          onChange={(name) => setChoice({ ...choice, instrument: name })}
        />
      )}
      <VStack space={1}>
        <Rate label={t('FundingRateChart.current8hFunding')} value={currentInterest} />
        <Rate label={t('FundingRateChart.average8hFunding')} value={interest8h} />
      </VStack>
      <VStack space={1}>
        <ReadOut label={t('FundingRateChart.indexPrice')} color={error[200]}>
          <Numbergraphy
            variant="h5"
            value={indexPriceData[cursorIndex]?.value}
            unit="USD"
            // A cheap coin moves by fractions of a cent
            decimals={Math.max(getDecimalsAndSteps(selectedInstrument).priceDecimals, 2)}
          />
        </ReadOut>
        <ReadOut label={t('FundingRateChart.interestRate')} color={success[200]}>
          <Numbergraphy variant="h5" value={interestRateData[cursorIndex]?.value} unit="%" decimals={3} />
        </ReadOut>
      </VStack>
      <HorizontalDivider />
      <VStack space={1} style={styles.chart}>
        <HStack justifyContent="space-between">
          <Typography variant="subtitle1" testID="FundingRateChart.time">
            {formatTime(indexPriceData[cursorIndex])}
          </Typography>
          <VStack alignItems="flex-end">
            <Typography
              variant="helperText"
              color={lightGray[80]}
            >{`$, ${t('FundingRateChart.indexPrice')}`}</Typography>
            <Typography variant="helperText">{`%, ${t('FundingRateChart.interestRate')}`}</Typography>
          </VStack>
        </HStack>
        {indexPriceData.length > 0 && interestRateData.length > 0 && (
          <LineChart
            data={series}
            chartWidth={CHART.width}
            chartHeight={CHART.height}
            containerWidth={screenWidth - CHART_MARGINS}
            onCursorChange={moveCursor}
          />
        )}
      </VStack>
      <HorizontalDivider />
      <PillToggle
        labelVariant="body1Bold"
        options={[
          { key: RANGE_8H, label: t('FundingRateChart.8Hours') },
          { key: RANGE_24H, label: t('FundingRateChart.1day') },
          { key: RANGE_1M, label: t('FundingRateChart.1month') },
        ]}
        value={range}
        onChange={setRange}
      />
    </VStack>
  );
}

/**
 * A figure for the instrument as a whole, which does not follow the cursor. It is undefined until
 * the rates have been loaded.
 */
function Rate({ label, value }: { label: string; value: number | undefined }) {
  const color = usePositiveNegativeColorForNumber(value);
  return (
    <HStack justifyContent="space-between" space={1}>
      <Typography variant="body3" color={lightGray[200]} style={styles.label}>
        {label}
      </Typography>
      <Numbergraphy value={value} unit="%" decimals={3} color={color} />
    </HStack>
  );
}

/** The value under the cursor, marked with the colour of its line. */
function ReadOut({ label, color, children }: { label: string; color: string; children: ReactNode }) {
  // The colour of the mark is set here because it differs between the two lines, while its width
  // is the same and comes from the styles.
  return (
    <HStack justifyContent="space-between" style={[styles.readOut, { borderLeftColor: color }]}>
      <Typography variant="h6">{label}</Typography>
      <View>{children}</View>
    </HStack>
  );
}

/**
 * The chart block is at least 386 high, 350 for the chart and 36 more, even while there are no
 * data and LineChart is not rendered. Labels may shrink, so that a long translation leaves room
 * for its number.
 */
const styles = StyleSheet.create({
  // Keeps the toggle below in place while another instrument loads
  chart: { minHeight: CHART.height + 36 },
  label: { flexShrink: 1 },
  readOut: { borderLeftWidth: 3, paddingLeft: 8 },
});
