/*
 * Lays out column titles in one of two containers: a plain row with a bottom border, or a
 * `GlassContainer`. The children are the same in both, and both spread them over the full width
 * with `space-between`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GlassContainer } from '../header/GlassContainer';
import { HStack } from '../layout/HStack';
import { theme } from '../theme/theme';

interface ListHeaderProps {
  children: ReactNode;
  /** Ignored with `withLiquidGlass` */
  style?: StyleProp<ViewStyle>;
  /** Shows the titles in a floating glass bar over the list */
  withLiquidGlass?: boolean;
}

/** The row of column titles above a list. */
export function ListHeader({ children, style, withLiquidGlass }: ListHeaderProps) {
  // This branch passes only the fixed styles below, so spacing for the glass bar has to be changed
  // there.
  if (withLiquidGlass) {
    return (
      <GlassContainer style={styles.glass} testnetStyle={styles.testnet}>
        {children}
      </GlassContainer>
    );
  }
  return (
    <HStack justifyContent="space-between" style={[styles.row, style]}>
      {children}
    </HStack>
  );
}

/**
 * In `row`, the `zIndex` draws the titles over siblings that overlap them.
 */
const styles = StyleSheet.create({
  glass: { height: 'auto', paddingVertical: 8, justifyContent: 'space-between' },
  testnet: { marginRight: 0 },
  row: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: theme.color.darkGray[200],
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
    zIndex: 999,
  },
});
