import { useContext, useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { type Place, StripContext } from './StripContext';

/** px. A neighbour whose text gets longer moves an item by less: somebody may be looking at another end of the strip. */
const LEAST_MOVE = 24;

/**
 * For an item of a `Strip`: the strip scrolls to it when it becomes the chosen one, and when others before it come or go.
 * Returns its `onLayout`.
 */
export function useFullView(isChosen: boolean) {
  const reveal = useContext(StripContext);
  const place = useRef<Place>(undefined);
  useEffect(() => {
    if (isChosen && place.current) reveal?.(place.current);
  }, [isChosen, reveal]);
  return ({ nativeEvent }: LayoutChangeEvent) => {
    const { x = Number.POSITIVE_INFINITY } = place.current ?? {};
    place.current = nativeEvent.layout;
    if (isChosen && Math.abs(place.current.x - x) >= LEAST_MOVE) reveal?.(place.current);
  };
}
