/*
 * Turns an instrument's ticker into a short list of labelled figures and shows them as striped
 * rows. The kind of instrument decides which figures there are, and the kinds are tested in a
 * fixed order, where the first match returns. A row with an explanation opens it in a sheet when
 * pressed. Dated futures get one more row for the premium, which is a component of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { TickerRecord } from '../../api-client/types/instruments';
import { theme } from '../../design-system/theme/theme';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { formatNumber, formatSigned } from '../../model/numbers/formatNumber';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { getDeviation } from '../../model/premiums/premiums';
import { useExplanation } from '../useExplanation';
import { GreeksInfoPremium } from './GreeksInfoPremium';
import { GreeksInfoStripedRow } from './GreeksInfoStripedRow';

const UPDATE_INTERVAL_MS = 5000;

/** The key figures beside the order book, such as an option's greeks or a perpetual's funding rate. */
export function GreeksInfo({ instrumentName }: { instrumentName: string }) {
  // Nothing shows until there is a ticker. The content is a separate component so that it can rely
  // on having one.
  const ticker = useTicker(instrumentName, { updateInterval: UPDATE_INTERVAL_MS });
  return ticker ? <GreeksInfoContent instrumentName={instrumentName} ticker={ticker} /> : null;
}

type Figure = {
  /**
   * Also serves as the React key of the row, so it must not occur twice in one list.
   */
  label: MessageId;
  value: string;
  /** Missing where there is nothing to explain */
  text?: string;
};

/**
 * Only a missing value becomes a dash; a greek of exactly 0 is still shown as a number.
 */
const fixed = (value: number | undefined, decimals: number) =>
  value === undefined ? '-' : toFixedAndRound(value, decimals);

function figuresOf(instrumentName: string, ticker: TickerRecord): Figure[] {
  const { stats, index_price, greeks, current_funding, funding_8h } = ticker;
  // Combos leave before the index is built and show only their volume. Without stats it is a dash;
  // with stats but no volume_usd it counts as 0.
  if (ZolvantTypes.isComboInstrument(instrumentName)) {
    return [{ label: 'greeksInfo.24hvolume', value: stats ? formatNumber(stats.volume_usd ?? 0, 0) : '-' }];
  }
  // The index of a linear instrument moves in steps as small as its price, which may be a fraction of a cent
  const priceDecimals = ZolvantTypes.isLinearInstrument(instrumentName)
    ? getDecimalsAndSteps(instrumentName).priceDecimals
    : 0;
  // At least two decimals: a linear instrument with 4 price decimals gets 4, and one with 1, or an
  // instrument that isn't linear, gets 2. A missing index and an index of 0 both show as a dash.
  const index: Figure = {
    label: 'greeksInfo.index',
    value: index_price ? formatSigned(index_price, Math.max(priceDecimals, 2), true) : '-',
    text: t('greeksInfo.index.description'),
  };
  if (ZolvantTypes.isOptionInstrument(instrumentName)) {
    return [
      index,
      { label: 'greeksInfo.delta', value: fixed(greeks?.delta, 2), text: t('greeksInfo.delta.description') },
      {
        label: 'greeksInfo.vega',
        value: fixed(greeks?.vega, getGreekDecimals(greeks?.vega)),
        text: t('greeksInfo.vega.description'),
      },
      {
        label: 'greeksInfo.theta',
        value: fixed(greeks?.theta, getGreekDecimals(greeks?.theta)),
        text: t('greeksInfo.theta.description'),
      },
      { label: 'greeksInfo.gamma', value: fixed(greeks?.gamma, 5), text: t('greeksInfo.gamma.description') },
    ];
  }
  // Comes before the perpetual check, so an instrument that matched both would show its deviation
  // instead of funding.
  if (ZolvantTypes.isZivxInstrument(instrumentName)) {
    const deviation = getDeviation(ticker.best_ask_price, ticker.best_bid_price, index_price);
    // Null means that there is no deviation to show. The trim takes off outer spaces, so that the
    // percent sign directly follows the number.
    const value = deviation === null ? '-' : `${deviation.trim()}%`;
    return [index, { label: 'greeksInfo.deviation', value, text: t('greeksInfo.funding8h.deviation') }];
  }
  if (ZolvantTypes.isPerpetualInstrument(instrumentName)) {
    // Funding arrives as a fraction, so 0.0001 is shown as 0.01 percent. The row itself shows
    // current_funding, and funding_8h appears only inside the explanation.
    const average = funding_8h === undefined ? '-' : formatSigned(funding_8h * 100, 3, false, true).trim();
    return [
      index,
      {
        label: 'greeksInfo.funding8h',
        value: current_funding === undefined ? '-' : `${formatNumber(current_funding * 100, 3)}%`,
        text: t('greeksInfo.funding8h.descriptio', { 0: average }),
      },
    ];
  }
  // What is left, such as a dated future, has just the index here.
  return [index];
}

function GreeksInfoContent({ instrumentName, ticker }: { instrumentName: string; ticker: TickerRecord }) {
  const { explain, explanationSheet } = useExplanation();
  const figures = figuresOf(instrumentName, ticker);
  // If the name can't be split, kind stays undefined and there is no premium row.
  const { kind, isPerpetual, isZivx } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  // The premium row continues the numbering of the stripes: a dated future has one figure at
  // position 0, so the premium gets 1. A figure without text gets no onPress and no underline, so
  // it doesn't look as if it could be pressed.
  return (
    <View style={styles.panel} testID="greeks-info">
      {figures.map(({ label, value, text }, position) => (
        <GreeksInfoStripedRow
          key={label}
          index={position}
          label={t(label)}
          value={value}
          hideUnderline={!text}
          onPress={text ? () => explain({ title: t(label), text }) : undefined}
        />
      ))}
      {kind === 'future' && !isPerpetual && !isZivx && (
        <GreeksInfoPremium
          instrumentName={instrumentName}
          index={figures.length}
          onPress={() => explain({ title: t('greeksInfo.premium'), text: t('greeksInfo.premium.description') })}
        />
      )}
      {explanationSheet}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: theme.color.darkGray[10] },
});
