/*
 * Shows two rows of three greeks for a structure that contains options, and nothing for others.
 * The legs and amount go to a live hook as a single block, and the resulting greeks are formatted
 * together before they are laid out.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockRfqLeg } from '../../api-client/types/blockRfq';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getStrategyName } from '../../model/block-rfq/strategyOfStructure';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getGreekTexts } from '../getGreekTexts';
import { useBlockGreeksAndTickers } from '../live/useBlockGreeksAndTickers';

type Props = { legs: readonly BlockRfqLeg[]; amount: number };

/** The live greeks of an option structure's whole amount. */
export function BlockRFQOrderFormGreeks({ legs, amount }: Props) {
  // Keeps the same array between renders while legs and amount are unchanged, so the hook does not
  // get a new input on every tick.
  const blocks = useMemo(() => [{ legs, amount }], [legs, amount]);
  // One block goes in, so the first result is the one wanted; it may have no greeks yet.
  const greeks = useBlockGreeksAndTickers(blocks).blocks[0]?.greeks;
  // Also decides the second cell: with a linear option among the legs, net delta is replaced by an
  // empty cell, which keeps gamma in the third column.
  const names = legs.map(({ instrument_name }) => instrument_name);
  const strategyName = getStrategyName(legs.map((leg) => ({ ...leg, amount: leg.ratio }))) ?? '';
  // One option leg is enough, unless the strategy's name contains "future" or "spot" in upper or
  // lower case.
  const isDerivedFromOptions = names.some(ZolvantTypes.isOptionInstrument) && !/future|spot/i.test(strategyName);
  // Placed after the hooks, so the panel can appear later when the greeks arrive.
  if (!greeks || !isDerivedFromOptions || strategyName === 'Cross Currency Spread') return null;
  const texts = getGreekTexts(greeks);
  return (
    <VStack space={1} style={styles.panel} testID="rfq-greeks">
      <HStack alignItems="flex-start">
        <Greek {...texts.delta} />
        {names.some(ZolvantTypes.isLinearOptionInstrument) ? (
          <View style={styles.cell} />
        ) : (
          <Greek {...texts.netDelta} />
        )}
        <Greek {...texts.gamma} />
      </HStack>
      <HStack alignItems="flex-start">
        <Greek {...texts.vega} />
        <Greek {...texts.theta} />
        <Greek {...texts.rho} />
      </HStack>
    </VStack>
  );
}

const Greek = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.cell}>
    <Typography variant="body4" color={theme.color.lightGray[200]}>
      {label}
    </Typography>
    <Typography variant="body3SemiBold">{value}</Typography>
  </View>
);

const styles = StyleSheet.create({
  panel: { padding: 12, borderRadius: 12, backgroundColor: theme.color.darkGray[200] },
  cell: { flex: 1 },
});
