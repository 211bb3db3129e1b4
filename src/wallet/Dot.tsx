/*
 * Draws a filled circle as a plain View.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { theme } from '../design-system/theme/theme';

type DotProps = ComponentProps<typeof View> & {
  color?: string;
  /** px */
  size?: number;
};

/**
 * The computed size and colour come after `style` and win over it, so callers use `style` for
 * things such as margins.
 */
export function Dot({ color = theme.color.lightGray[0], size = theme.space(1), style, ...props }: DotProps) {
  return (
    <View {...props} style={[style, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }]} />
  );
}
