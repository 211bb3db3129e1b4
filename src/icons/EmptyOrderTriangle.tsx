/*
 * Strokes a hollow triangle pointing left; the stroke adds 0.5 outside the path, so its right edge
 * reaches 7.7.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function EmptyOrderTriangle({ color }: GlyphProps) {
  return (
    <Path
      d="M1.8 5.59A0.7 0.7 0 0 1 1.8 4.41L6.12 1.6A0.7 0.7 0 0 1 7.2 2.19V7.81A0.7 0.7 0 0 1 6.12 8.4Z"
      stroke={color}
      strokeWidth={1}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="transparent"
    />
  );
}
