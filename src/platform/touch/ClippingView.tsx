import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** A view that shows nothing of what lies beyond its edges, and moves only what the app moves in it. */
export function ClippingView({ style, ...props }: ComponentProps<typeof View>) {
  return <View style={[{ overflow: 'hidden' }, style]} {...props} />;
}
