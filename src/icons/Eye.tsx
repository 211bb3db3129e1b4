/*
 * Draws an eye outline around a ring; each inner contour winds against its outer one, so both
 * centres stay empty.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Eye({ color }: GlyphProps) {
  return (
    <Path
      d="M1.13 7.63A11.95 11.95 0 0 1 22.87 7.63A0.9 0.9 0 0 1 22.87 8.37A11.95 11.95 0 0 1 1.13 8.37A0.9 0.9 0 0 1 1.13 7.63ZM2.95 8A10.15 10.15 0 0 0 21.05 8A10.15 10.15 0 0 0 2.95 8ZM8.1 8A3.9 3.9 0 0 1 15.9 8A3.9 3.9 0 0 1 8.1 8ZM9.9 8A2.1 2.1 0 0 0 14.1 8A2.1 2.1 0 0 0 9.9 8Z"
      fill={color}
    />
  );
}
