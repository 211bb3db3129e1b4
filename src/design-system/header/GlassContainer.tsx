import { GlassView, type GlassViewProps, isGlassEffectAPIAvailable, isLiquidGlassAvailable } from 'expo-glass-effect';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { HEADER_HEIGHT } from '../theme/layoutSizes';
import { theme } from '../theme/theme';
import { TestnetBadge } from './TestnetBadge';

interface GlassContainerProps {
  children?: ReactNode;
  /** Joins the style of the glass */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  glassEffectStyle?: GlassViewProps['glassEffectStyle'];
  /** Shows a badge under the bar while the app is on the test network */
  withTestnet?: boolean;
  testnetStyle?: StyleProp<ViewStyle>;
}

/** The rounded bar that headers, tab bars and filter bars sit in. */
export function GlassContainer({
  children,
  style,
  containerStyle,
  glassEffectStyle = 'regular',
  withTestnet = true,
  testnetStyle,
}: GlassContainerProps) {
  const { isTestnet } = useEnvironment();
  const hasGlass = isLiquidGlassAvailable() && isGlassEffectAPIAvailable();
  return (
    <VStack space={0.25} style={[styles.column, containerStyle]}>
      <GlassView
        glassEffectStyle={glassEffectStyle}
        isInteractive
        style={[styles.glass, hasGlass ? styles.clear : styles.filled, style]}
      >
        {children}
      </GlassView>
      {withTestnet && isTestnet && (
        <HStack justifyContent="flex-end" style={[styles.badge, testnetStyle]}>
          <TestnetBadge />
        </HStack>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  glass: {
    height: HEADER_HEIGHT,
    borderRadius: 100,
    flexDirection: 'row',
    alignItems: 'center',
    // Not `flex`: in a browser that would set the height aside
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: 16,
  },
  clear: { borderWidth: 0 },
  filled: { backgroundColor: theme.color.darkGray[100], borderWidth: 1, borderColor: theme.color.darkGray[60] },
  badge: { flexGrow: 1 },
});
