import { type ComponentProps, type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';

/** A press inside doesn't take the focus from a text field, as on phones. */
export function FocusKeepingView(props: ComponentProps<typeof View>) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return;
    const keepFocus = (event: MouseEvent) => {
      if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
    };
    element.addEventListener('mousedown', keepFocus);
    return () => element.removeEventListener('mousedown', keepFocus);
  }, []);
  return <View ref={view} {...props} />;
}
