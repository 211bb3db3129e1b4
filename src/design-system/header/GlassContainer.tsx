import type { GlassViewProps } from 'expo-glass-effect';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Glass } from '../glass/Glass';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { HEADER_HEIGHT } from '../theme/layoutSizes';
import { TestnetBadge } from './TestnetBadge';

interface GlassContainerProps {
  children?: ReactNode;
  /** Style of the glass itself */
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
  return (
    <VStack space={0.25} style={[styles.column, containerStyle]}>
      <Glass glassEffectStyle={glassEffectStyle} isInteractive style={[styles.glass, style]}>
        {children}
      </Glass>
      {withTestnet && isTestnet && (
        <HStack justifyContent="flex-end" style={[styles.badge, testnetStyle]}>
          <TestnetBadge />
        </HStack>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  column: {
    // Like `flex: 1`, but spelled out: on phones its basis would win over the `flexBasis: 'auto'` of a narrower bar
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '0%',
    // The badge must not block presses on what is below it
    pointerEvents: 'box-none',
  },
  glass: {
    height: HEADER_HEIGHT,
    borderRadius: 100,
    flexDirection: 'row',
    alignItems: 'center',
    // Not `flex: 1`, which would override the height in browsers
    flexGrow: 1,
    flexShrink: 1,
    paddingHorizontal: 16,
  },
  badge: { flexGrow: 1, pointerEvents: 'none' },
});
