import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { theme } from '../theme/theme';

interface HeaderFadeProps {
  /** Scroll offset of the content below, in px. Without it the fade is always visible. */
  scrollY?: SharedValue<number>;
  /** px to scroll until the fade is fully visible */
  fadeDistance?: number;
  /** In the form "#rrggbb", as an opacity is appended */
  color?: string;
}

/** Darkens what scrolls under a header. */
export function HeaderFade({ scrollY, fadeDistance = 64, color = theme.color.darkGray[200] }: HeaderFadeProps) {
  const look = useAnimatedStyle(() => ({
    opacity: scrollY ? interpolate(scrollY.get(), [0, fadeDistance], [0, 1], Extrapolation.CLAMP) : 1,
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.fade, look]}>
      <LinearGradient colors={[color, `${color}E6`, `${color}00`]} style={styles.gradient} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fade: { pointerEvents: 'none' },
  gradient: { flex: 1 },
});
