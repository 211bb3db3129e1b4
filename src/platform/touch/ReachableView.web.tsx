import { type ComponentProps, type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** Otherwise the Tab key would scroll to elements outside the visible area, and shift the screen. */
export function ReachableView({ isReachable, ...props }: ComponentProps<typeof View> & { isReachable: boolean }) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = !isReachable;
  }, [isReachable]);
  return <View ref={view} {...props} />;
}
