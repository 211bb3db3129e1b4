import { GlassView, type GlassViewProps, isGlassEffectAPIAvailable, isLiquidGlassAvailable } from 'expo-glass-effect';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { theme } from '../theme/theme';

type GlassProps = GlassViewProps & {
  /** Joins the plain surface that stands in where the phone has no glass */
  plainStyle?: StyleProp<ViewStyle>;
};

/** The phone's translucent glass. */
export function Glass({ plainStyle, style, ...props }: GlassProps) {
  const hasGlass = isLiquidGlassAvailable() && isGlassEffectAPIAvailable();
  return <GlassView {...props} style={[!hasGlass && [styles.plain, plainStyle], style]} />;
}

const styles = StyleSheet.create({
  plain: { backgroundColor: theme.color.darkGray[100], borderWidth: 1, borderColor: theme.color.darkGray[60] },
});
