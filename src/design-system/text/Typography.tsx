/*
 * Renders text in one of the theme's variants, with a colour, a shadow and a dashed underline as
 * options. Later styles win: the variant comes first, then the colour, the caller's `style` and
 * the shadow.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { VStack } from '../layout/VStack';
import { sharedStyle } from '../theme/sharedStyle';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';

export type TypographyProps = ComponentProps<typeof Text> & {
  variant?: TypographyVariant;
  color?: string;
  /** Draws a thin dashed line below the text, for terms that open an explanation */
  isUnderlined?: boolean;
  underlineColor?: string;
  /** Has an effect with variant "h6" only */
  withShadow?: boolean;
};

export const Typography = memo(function Typography({
  variant = 'body1',
  color,
  isUnderlined,
  underlineColor = theme.color.lightGray[0],
  withShadow,
  style,
  ...props
}: TypographyProps) {
  // A given colour goes through `sharedStyle`, so texts of equal colour share one style object.
  // The defaults above the spread, such as `allowFontScaling`, can be changed by the caller.
  const text = (
    <Text
      allowFontScaling={false}
      textBreakStrategy="highQuality"
      lineBreakStrategyIOS="hangul-word"
      ellipsizeMode="tail"
      {...props}
      style={[
        variants[variant],
        color ? sharedStyle({ color }) : styles.color,
        style,
        withShadow && variant === 'h6' && styles.shadow,
      ]}
    />
  );
  // An underlined text is wrapped in a stack, so it is laid out as a block and doesn't flow inside
  // another text.
  if (!isUnderlined) return text;
  return (
    <VStack>
      {text}
      <View style={[styles.underline, { borderColor: underlineColor }]} />
    </VStack>
  );
});

const variants = StyleSheet.create(theme.fonts);

const styles = StyleSheet.create({
  color: { color: theme.color.lightGray[0] },
  shadow: { textShadowColor: 'rgba(0, 0, 0, 0.25)', textShadowOffset: { width: 1, height: 1 }, textShadowRadius: 2 },
  underline: { borderStyle: 'dashed', borderWidth: 0.5, borderRadius: 0.5 },
});
