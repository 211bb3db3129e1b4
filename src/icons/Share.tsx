/*
 * Draws three dots joined by two bars; all contours wind the same way, so the bars merge into the
 * dots.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Share({ color }: GlyphProps) {
  return (
    <Path
      d="M6.59 11.81L16.59 5.81A0.8 0.8 0 0 1 17.41 7.19L7.41 13.19A0.8 0.8 0 0 1 6.59 11.81ZM7.41 11.81L17.41 17.81A0.8 0.8 0 0 1 16.59 19.19L6.59 13.19A0.8 0.8 0 0 1 7.41 11.81ZM14.5 6A3 3 0 0 1 20.5 6A3 3 0 0 1 14.5 6ZM3 12.5A3 3 0 0 1 9 12.5A3 3 0 0 1 3 12.5ZM14.5 19A3 3 0 0 1 20.5 19A3 3 0 0 1 14.5 19Z"
      fill={color}
    />
  );
}
