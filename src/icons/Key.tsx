/*
 * Draws a key with a ring, a diagonal shaft and two teeth.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Key({ color }: GlyphProps) {
  // The shaft's round end stops about 2.57 from the ring's centre, just outside the 2.48 hole.
  return (
    <Path
      d="M2.32 13.7A3.98 3.98 0 0 1 10.28 13.7A3.98 3.98 0 0 1 2.32 13.7ZM3.82 13.7A2.48 2.48 0 0 0 8.78 13.7A2.48 2.48 0 0 0 3.82 13.7ZM8.12 10.82L15.18 3.76A0.75 0.75 0 0 1 16.24 4.82L9.18 11.88A0.75 0.75 0 0 1 8.12 10.82ZM13.1 6.9L15.36 9.15A0.75 0.75 0 0 1 14.3 10.21L12.04 7.96A0.75 0.75 0 0 1 13.1 6.9ZM15.65 4.35L17.61 6.31A0.75 0.75 0 0 1 16.55 7.37L14.59 5.41A0.75 0.75 0 0 1 15.65 4.35Z"
      fill={color}
    />
  );
}
