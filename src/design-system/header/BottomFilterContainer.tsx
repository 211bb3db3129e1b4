/*
 * Lays a `GlassContainer` over the bottom of its parent, with an optional extra element next to
 * it. The bar takes its height from its children instead of the fixed header height, and never
 * shows the testnet badge.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GlassContainer } from './GlassContainer';

interface BottomFilterContainerProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * When false, the width comes from the content or from `style`.
   */
  fullWidth?: boolean;
  /**
   * Applied after the bar's own style, so it can replace the padding, radius or height.
   */
  glassContainerStyle?: StyleProp<ViewStyle>;
  /** Shown below the bar, or beside it with `isHorizontal` */
  RightComponent?: ReactNode;
  isHorizontal?: boolean;
}

/** A floating bar near the bottom edge for a screen's filters. */
export function BottomFilterContainer({
  children,
  style,
  fullWidth = true,
  glassContainerStyle,
  RightComponent,
  isHorizontal,
}: BottomFilterContainerProps) {
  return (
    <View style={[styles.container, isHorizontal && styles.row, fullWidth && styles.fullWidth, style]}>
      <GlassContainer withTestnet={false} style={[styles.glass, glassContainerStyle]}>
        {children}
      </GlassContainer>
      {RightComponent}
    </View>
  );
}

/**
 * Absolutely positioned, so the bar takes no room and the content behind it needs its own bottom
 * padding.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', bottom: 8, gap: 8, paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  fullWidth: { width: '100%' },
  glass: {
    height: 'auto',
    paddingVertical: 6,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: 24,
  },
});
