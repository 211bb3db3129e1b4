import { type ComponentProps, type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** A browser scrolls what is only hidden, to bring a focused element into view, and never scrolls it back. */
export function ClippingView(props: ComponentProps<typeof View>) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.style.overflow = 'clip';
  }, []);
  return <View ref={view} {...props} />;
}
