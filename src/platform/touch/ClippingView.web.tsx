import { type ComponentProps, type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** With `overflow: hidden`, browsers would scroll to a focused element that is cut off, and never scroll back. */
export function ClippingView(props: ComponentProps<typeof View>) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.style.overflow = 'clip';
  }, []);
  return <View ref={view} {...props} />;
}
