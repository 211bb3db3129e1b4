import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { outOfReach } from './outOfReach';

/** A view that may be outside the visible area, where screen readers and keyboards must not reach it. */
export function ReachableView({ isReachable, ...props }: ComponentProps<typeof View> & { isReachable: boolean }) {
  return <View {...(!isReachable && outOfReach)} {...props} />;
}
