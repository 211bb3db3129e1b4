/*
 * Shows two figures for one option, one below the other: delta and net delta, or the volume and
 * price change of the last 24 hours. A flag from the parent chooses between the pairs, and helpers
 * turn missing statistics into a dash without a colour.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { Icon } from '../../../design-system/press/Icon';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { getAmountInContracts, isAmountInContracts } from '../../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../../model/numbers/DecimalsAndSteps';
import { floatSubs, toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { formatEquity } from '../../../model/numbers/formatEquity';
import { FLEX_DELTA_COLUMN_VALUE } from '../chainLayout';

interface DeltaVolumeCellProps {
  delta: number;
  /** Shows volume and change of the last 24 hours instead */
  is24hVolActive: boolean;
  volume: number | undefined;
  /** In percent */
  priceChange: number | null | undefined;
  instrumentName: string;
  baseCurrency: string;
  markPrice: number;
  /** Linear options have no net delta */
  isLinear: boolean;
  style?: StyleProp<ViewStyle>;
}

export const DeltaVolumeCell = memo(function DeltaVolumeCell({
  delta,
  is24hVolActive,
  volume,
  priceChange,
  instrumentName,
  baseCurrency,
  markPrice,
  isLinear,
  style,
}: DeltaVolumeCellProps) {
  // The icon depends on Boolean(volume) and not on the bare number: React Native would try to draw
  // a 0 outside of a text element, which is an error.
  const showStatistics = () => (
    <>
      <HStack space={0.25}>
        {!isLinear && Boolean(volume) && <Icon name={`option${baseCurrency}`} size={12} />}
        <Typography variant="body4">{formatVolume(instrumentName, volume)}</Typography>
      </HStack>
      <Typography variant="body4" color={colorOf(priceChange)}>
        {formatPriceChange(priceChange)}
      </Typography>
    </>
  );
  // Net delta is the delta less the mark price: 0.55 with a mark of 0.03 gives 0.52. Both figures
  // are rounded only for display, after the subtraction.
  return (
    <View style={[styles.cell, style]}>
      {is24hVolActive ? (
        showStatistics()
      ) : (
        <>
          <Typography variant="body4">{toFixedAndRound(delta, 2)}</Typography>
          {!isLinear && <Typography variant="body4">{toFixedAndRound(floatSubs(delta, markPrice), 2)}</Typography>}
        </>
      )}
    </View>
  );
});

/**
 * A missing volume defaults to 0 and ends as a dash like any value that is not positive.
 * Instruments counted in contracts are converted before formatting; the others use their own size
 * decimals.
 */
function formatVolume(name: string, volume = 0): string {
  if (volume <= 0) return '-';
  if (isAmountInContracts({ instrument: name })) return formatEquity(getAmountInContracts(name, volume), 0, 1);
  return formatEquity(volume, 0, getDecimalsAndSteps(name).sizeDecimals);
}

/**
 * Null, undefined and 0 all give a dash. The sign is put in front separately and the magnitude
 * formatted without it, so gains carry an explicit plus: 3.5 begins with "+", -3.5 with "-".
 */
function formatPriceChange(change: number | null | undefined): string {
  if (!change) return '-';
  const magnitude = Math.abs(change);
  return `${change < 0 ? '-' : '+'}${formatEquity(magnitude, 0, magnitude >= 100_000 ? 0 : 2)}%`;
}

/**
 * Undefined for the same values that are shown as a dash, which leaves the text in its default
 * colour.
 */
const colorOf = (change: number | null | undefined) =>
  change ? (change > 0 ? theme.color.success[200] : theme.color.error[200]) : undefined;

const styles = StyleSheet.create({
  cell: { flex: FLEX_DELTA_COLUMN_VALUE, alignItems: 'flex-end', justifyContent: 'center' },
});
