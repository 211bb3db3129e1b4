import type { ComponentProps } from 'react';
import { View } from 'react-native';

export type HideableViewProps = ComponentProps<typeof View> & { isHidden: boolean };

/** A view that keeps its place and its content while something else is shown over it. */
export function HideableView({ isHidden, ...props }: HideableViewProps) {
  return <View aria-hidden={isHidden} {...props} />;
}
