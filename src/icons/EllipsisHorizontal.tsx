/*
 * Draws three dots in one path, each from two half circles of radius 1.6, centred 6 apart.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function EllipsisHorizontal({ color }: GlyphProps) {
  return (
    <Path
      d="M2.4 10A1.6 1.6 0 0 1 5.6 10A1.6 1.6 0 0 1 2.4 10ZM8.4 10A1.6 1.6 0 0 1 11.6 10A1.6 1.6 0 0 1 8.4 10ZM14.4 10A1.6 1.6 0 0 1 17.6 10A1.6 1.6 0 0 1 14.4 10Z"
      fill={color}
    />
  );
}
