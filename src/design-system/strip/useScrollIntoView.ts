import { useContext, useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type Place, StripContext } from './StripContext';

/** For an item of a `Strip`: the strip scrolls to it whenever it becomes the chosen one. Returns its `onLayout`. */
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
