/*
 * Draws an envelope outline with a dot at its top right corner.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function EmailWithDot({ color }: GlyphProps) {
  // The envelope's cut edges follow radius 2.7 around the dot's centre (9.9, 2.9); the dot's
  // radius is 1.7, leaving a gap of 1.
  return (
    <Path
      d="M7.24 2.42A2.7 2.7 0 0 0 7.23 3.33H2.5A0.92 0.92 0 0 0 1.76 3.7A0.45 0.45 0 0 1 1.82 3.74L5.47 6.44A0.48 0.48 0 0 0 6.03 6.44L8.1 4.91A2.7 2.7 0 0 0 8.93 5.42L6.57 7.16A1.37 1.37 0 0 1 4.93 7.16L1.58 4.68V8.75A0.92 0.92 0 0 0 2.5 9.68H9A0.93 0.93 0 0 0 9.93 8.75V5.6A2.7 2.7 0 0 0 10.82 5.44V8.75A1.82 1.82 0 0 1 9 10.57H2.5A1.82 1.82 0 0 1 0.68 8.75V4.25A1.82 1.82 0 0 1 2.5 2.42ZM8.2 2.9A1.7 1.7 0 0 1 11.6 2.9A1.7 1.7 0 0 1 8.2 2.9Z"
      fill={color}
    />
  );
}
