import { GlassView, type GlassViewProps, isGlassEffectAPIAvailable, isLiquidGlassAvailable } from 'expo-glass-effect';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';

type GlassProps = GlassViewProps & {
  /** Extra style for the plain surface that devices without the glass effect show */
  plainStyle?: StyleProp<ViewStyle>;
};

/** The translucent glass of newer iPhones, and a plain surface on all other devices. */
export function Glass({ plainStyle, style, ...props }: GlassProps) {
  const hasGlass = isLiquidGlassAvailable() && isGlassEffectAPIAvailable();
  return <GlassView {...props} style={[!hasGlass && [styles.plain, plainStyle], style]} />;
}

const styles = StyleSheet.create({
  plain: { backgroundColor: theme.color.darkGray[100], borderWidth: 1, borderColor: theme.color.darkGray[60] },
});
