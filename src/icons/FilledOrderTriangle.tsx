/*
 * Fills a triangle pointing left, its right edge at 7.7 like the stroked `EmptyOrderTriangle`.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FilledOrderTriangle({ color }: GlyphProps) {
  return (
    <Path
      d="M1.53 6.01A1.2 1.2 0 0 1 1.53 3.99L5.85 1.18A1.2 1.2 0 0 1 7.7 2.19V7.81A1.2 1.2 0 0 1 5.85 8.82Z"
      fill={color}
    />
  );
}
