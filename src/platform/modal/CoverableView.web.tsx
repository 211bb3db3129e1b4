import { type ComponentProps, type ComponentRef, useContext, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { CoveredContext } from './CoveredContext';
import { type FocusPlace, findFocus, returnFocus } from './focusPlace.web';

/** Gives the focus back to where it was once the content is no longer covered. */
export function CoverableView({ isCovered, ...props }: ComponentProps<typeof View> & { isCovered: boolean }) {
  const isBelow = useContext(CoveredContext);
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastFocus = useRef<FocusPlace>([]);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement) || isCovered === element.inert) return;
    if (isCovered) lastFocus.current = findFocus(element);
    element.inert = isCovered;
    if (isCovered) return;
    const place = lastFocus.current.length > 0 ? lastFocus.current : outOfReach;
    if (!place.some((part) => element.contains(part))) return;
    outOfReach = element.closest('[inert]') ? place : [];
    returnFocus(place);
  }, [isCovered]);
  return (
    <CoveredContext value={isCovered || isBelow}>
      <View ref={view} {...props} />
    </CoveredContext>
  );
}

/** Should have got the focus back, but was still covered by something else. */
let outOfReach: FocusPlace = [];
