/*
 * Draws two arrows side by side, each with its own colour.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * `colorTop` paints the right arrow, pointing up, and `colorBottom` the left one, pointing down;
 * `color` is not read here, so pass both.
 */
export function NewSortingArrows({ colorTop, colorBottom }: GlyphProps) {
  return (
    <>
      <Path
        d="M11.13 13V3A0.63 0.63 0 0 1 12.38 3V13A0.63 0.63 0 0 1 11.13 13ZM13.85 5.99L11.75 3.88 9.65 5.99A0.63 0.63 0 0 1 8.76 5.1L11.31 2.56A0.63 0.63 0 0 1 12.19 2.56L14.74 5.1A0.63 0.63 0 0 1 13.85 5.99Z"
        fill={colorTop}
      />
      <Path
        d="M5.88 3V13A0.63 0.63 0 0 1 4.63 13V3A0.63 0.63 0 0 1 5.88 3ZM3.15 10.01L5.25 12.12 7.35 10.01A0.63 0.63 0 0 1 8.24 10.9L5.69 13.44A0.63 0.63 0 0 1 4.81 13.44L2.26 10.9A0.63 0.63 0 0 1 3.15 10.01Z"
        fill={colorBottom}
      />
    </>
  );
}
