import { createContext } from 'react';

/** px, from the start of the strip's content */
export interface Place {
  x: number;
  width: number;
}

/** Scrolls the strip until the item is fully visible. Undefined outside of a strip. */
export const StripContext = createContext<((item: Place) => void) | undefined>(undefined);
