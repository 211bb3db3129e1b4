import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { ReachableViewProps } from './ReachableView';

/** A browser scrolls to whatever the Tab key reaches, and would shift the screen. */
export function ReachableView({ isReachable, ...props }: ReachableViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = !isReachable;
  }, [isReachable]);
  return <View ref={view} {...props} />;
}
