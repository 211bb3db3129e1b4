import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** A view that keeps its place and its content while something else is shown over it. */
export function HideableView({ isHidden, ...props }: ComponentProps<typeof View> & { isHidden: boolean }) {
  return <View aria-hidden={isHidden} {...props} />;
}
