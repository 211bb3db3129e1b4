/*
 * Draws a rounded top left corner, 3 units thick (outer radius 9.5, inner 6.5).
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Union({ color }: GlyphProps) {
  return (
    <Path
      d="M0.5 26V10A9.5 9.5 0 0 1 10 0.5H26A1.5 1.5 0 0 1 26 3.5H10A6.5 6.5 0 0 0 3.5 10V26A1.5 1.5 0 0 1 0.5 26Z"
      fill={color}
    />
  );
}
