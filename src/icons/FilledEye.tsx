/*
 * Draws a solid eye; a hole of radius 3.2 around a pupil of 2.1 leaves a clear ring 1.1 wide.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FilledEye({ color }: GlyphProps) {
  return (
    <Path
      d="M8 3.1A7.97 7.97 0 0 1 15.25 7.75A0.6 0.6 0 0 1 15.25 8.25A7.97 7.97 0 0 1 0.75 8.25A0.6 0.6 0 0 1 0.75 7.75A7.97 7.97 0 0 1 8 3.1ZM8 4.8A3.2 3.2 0 1 0 11.2 8A3.2 3.2 0 0 0 8 4.8ZM8 10.1A2.1 2.1 0 1 1 10.1 8A2.1 2.1 0 0 1 8 10.1Z"
      fill={color}
    />
  );
}
