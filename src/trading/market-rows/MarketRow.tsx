/*
 * Gives the rows of a market list their shared height, spacing and bottom border, and leaves the
 * press handling to `InstrumentPressable`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { theme } from '../../design-system/theme/theme';
import { InstrumentPressable } from './InstrumentPressable';

/** px */
export const MARKET_ROW_HEIGHT = 61;

interface MarketRowProps {
  instrumentName: string;
  onPress: (instrumentName: string) => void;
  children: ReactNode;
}

/**
 * The `row-` prefix replaces the default testID, the bare name, because `InstrumentPressable`
 * spreads its remaining props last.
 */
export const MarketRow = (props: MarketRowProps) => (
  <InstrumentPressable {...props} testID={`row-${props.instrumentName}`} style={styles.row} />
);

const styles = StyleSheet.create({
  row: {
    height: MARKET_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
});
