import { type ComponentProps, type ComponentRef, useContext, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { CoveredContext } from './CoveredContext';

/** Gives the focus back to where it was once the content is no longer covered. */
export function CoverableView({ isCovered, ...props }: ComponentProps<typeof View> & { isCovered: boolean }) {
  const isBelow = useContext(CoveredContext);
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
      giveFocus(lastFocus.current ?? (element.contains(outOfReach) ? outOfReach : null));
    }
  }, [isCovered]);
  return (
    <CoveredContext value={isCovered || isBelow}>
      <View ref={view} {...props} />
    </CoveredContext>
  );
}

/** Should have got the focus back, but was still covered by something else. */
let outOfReach: Element | null = null;

function giveFocus(element: Element | null): void {
  if (!(element instanceof HTMLElement)) return;
  outOfReach = element.closest('[inert]') ? element : null;
  // On a phone, focusing a text field would open the keyboard
  const opensKeyboard = element.matches('input, textarea') && matchMedia('(hover: none)').matches;
  if (!opensKeyboard) element.focus({ preventScroll: true });
}
