/*
 * Draws the text of one segment and blends its colour as the thumb slides over it. The thumb
 * position is a shared value, so the label follows the slide without rendering again.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Animated, { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';

interface AnimatedLabelProps {
  label: string;
  index: number;
  /** px. A long label wraps into two lines of half this height. */
  trackHeight: number;
  /** Position of the thumb, in segments */
  position: SharedValue<number>;
  disabled?: boolean;
  labelVariant: TypographyVariant;
  labelStyle?: StyleProp<TextStyle>;
  font?: string;
}

const underThumb = theme.color.darkGray[200];
const besideThumb = theme.color.lightGray[0];

export function AnimatedLabel({
  label,
  index,
  trackHeight,
  position,
  disabled,
  labelVariant,
  labelStyle,
  font,
}: AnimatedLabelProps) {
  const fading = useAnimatedStyle(() => {
    // Capped at one segment, so labels further away look alike: for index 2, position 1.25 gives
    // 0.75, and position 0 gives 1 instead of 2.
    const distance = Math.min(Math.abs(position.value - index), 1);
    return {
      color: interpolateColor(distance, [0, 1], [underThumb, besideThumb]),
      opacity: disabled ? 0.7 : distance < 1 ? 1 : 0.9,
    };
  });
  const typography = theme.fonts[labelVariant];
  // With a track of 32, a typography line height of 20 becomes 16, while 14 stays 14.
  const lineHeight = Math.min(typography.lineHeight, trackHeight / 2);
  return (
    <Animated.Text
      allowFontScaling={false}
      numberOfLines={2}
      ellipsizeMode="tail"
      style={[typography, styles.label, { lineHeight }, fading, labelStyle, font ? { fontFamily: font } : undefined]}
    >
      {label}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({ label: { textAlign: 'center', flexShrink: 1 } });
