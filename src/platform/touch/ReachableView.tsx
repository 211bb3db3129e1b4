import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** A view that can stand beyond the edge of what is shown, where no screen reader and no keyboard should find it. */
export function ReachableView({ isReachable, ...props }: ComponentProps<typeof View> & { isReachable: boolean }) {
  return <View aria-hidden={!isReachable} {...props} />;
}
