import { useContext, useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type Place, StripContext } from './StripContext';

/** Scrolls the surrounding `Strip` to an item whenever it is chosen. Returns the `onLayout` of the item. */
export function useScrollIntoView(isChosen: boolean) {
  const reveal = useContext(StripContext);
  const place = useRef<Place>(undefined);
  useEffect(() => {
    if (isChosen && place.current) reveal?.(place.current);
  }, [isChosen, reveal]);
  return ({ nativeEvent }: LayoutChangeEvent) => {
    const isFirst = !place.current;
    place.current = nativeEvent.layout;
    if (isChosen && isFirst) reveal?.(place.current);
  };
}
