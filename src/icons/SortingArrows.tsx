/*
 * Draws an arrow down at the left and an arrow up at the right in one colour.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function SortingArrows({ color }: GlyphProps) {
  // Shafts and heads are four subpaths of one path, so the arrows can't be coloured separately
  // here.
  return (
    <Path
      d="M5.38 3V13A0.63 0.63 0 0 1 4.13 13V3A0.63 0.63 0 0 1 5.38 3ZM2.65 10.01L4.75 12.12 6.85 10.01A0.63 0.63 0 0 1 7.74 10.9L5.19 13.44A0.63 0.63 0 0 1 4.31 13.44L1.76 10.9A0.63 0.63 0 0 1 2.65 10.01ZM10.63 13V3A0.63 0.63 0 0 1 11.88 3V13A0.63 0.63 0 0 1 10.63 13ZM13.35 5.99L11.25 3.88 9.15 5.99A0.63 0.63 0 0 1 8.26 5.1L10.81 2.56A0.63 0.63 0 0 1 11.69 2.56L14.24 5.1A0.63 0.63 0 0 1 13.35 5.99Z"
      fill={color}
    />
  );
}
