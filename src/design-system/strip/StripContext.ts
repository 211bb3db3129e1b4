import { createContext } from 'react';

/** px, from the start of the strip's content */
export interface Place {
  x: number;
  width: number;
}

/** Scrolls the strip until all of the place shows. Outside of a strip there is nothing to scroll. */
export const StripContext = createContext<((item: Place) => void) | undefined>(undefined);
