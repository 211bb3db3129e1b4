import type { ComponentProps } from 'react';
import { View } from 'react-native';

export type ClippingViewProps = ComponentProps<typeof View>;

/** A view that shows nothing of what lies beyond its edges, and moves only what the app moves in it. */
export function ClippingView({ style, ...props }: ClippingViewProps) {
  return <View style={[{ overflow: 'hidden' }, style]} {...props} />;
}
