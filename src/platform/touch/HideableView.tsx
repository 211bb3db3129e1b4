import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { outOfReach } from './outOfReach';

/** A view that can be hidden while keeping its position and content. */
export function HideableView({ isHidden, ...props }: ComponentProps<typeof View> & { isHidden: boolean }) {
  return <View {...(isHidden && outOfReach)} {...props} />;
}
