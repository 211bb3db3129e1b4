import type { ComponentProps } from 'react';
import { type DimensionValue, View } from 'react-native';
import { theme } from '../theme/theme';

type InputElementDividerProps = ComponentProps<typeof View> & { height?: DimensionValue };

export function InputElementDivider({ height = '65%', style, ...props }: InputElementDividerProps) {
  // `style` comes last, so it can override width, height and colour.
  return <View {...props} style={[{ width: 1, height, backgroundColor: theme.color.darkGray[10] }, style]} />;
}
