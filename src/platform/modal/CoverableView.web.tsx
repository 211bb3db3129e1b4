import { type ComponentProps, type ComponentRef, useContext, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { CoveredContext } from './CoveredContext';

/** Has the focus again, where it was, as soon as it can be reached again. */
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

/** Was to get the focus back while something else still lay over it. */
let outOfReach: Element | null = null;

function giveFocus(element: Element | null): void {
  if (!(element instanceof HTMLElement)) return;
  outOfReach = element.closest('[inert]') ? element : null;
  // On a phone, the focus on a text field would open the keyboard
  const opensKeyboard = element.matches('input, textarea') && matchMedia('(hover: none)').matches;
  if (!opensKeyboard) element.focus({ preventScroll: true });
}
