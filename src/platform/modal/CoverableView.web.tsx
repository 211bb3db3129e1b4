import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableViewProps } from './CoverableView';

/** Has the focus again, where it was, as soon as it can be reached again. */
export function CoverableView({ isCovered, ...props }: CoverableViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastFocus = useRef<Element>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement) || isCovered === element.inert) return;
    if (isCovered) {
      lastFocus.current = element.contains(document.activeElement) ? document.activeElement : null;
      element.inert = true;
    } else {
      element.inert = false;
      giveFocus(lastFocus.current);
    }
  }, [isCovered]);
  return <View ref={view} {...props} />;
}

function giveFocus(element: Element | null): void {
  if (!(element instanceof HTMLElement)) return;
  // On a phone, the focus on a text field would open the keyboard
  const opensKeyboard = element.matches('input, textarea') && matchMedia('(hover: none)').matches;
  if (!opensKeyboard) element.focus({ preventScroll: true });
}
