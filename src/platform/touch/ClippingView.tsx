import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** A view that cuts off overflowing content and can only be scrolled by the app. */
export function ClippingView({ style, ...props }: ComponentProps<typeof View>) {
  return <View style={[{ overflow: 'hidden' }, style]} {...props} />;
}
