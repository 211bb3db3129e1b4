/*
 * Draws a clock with an arrow that turns back.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function History({ color }: GlyphProps) {
  // The ring runs out on radius 5.5 and returns on 6.7, staying open at the left below the
  // arrowhead.
  return (
    <Path
      d="M4.79 11.54A5.5 5.5 0 1 0 3.69 6.58A0.6 0.6 0 0 1 2.53 6.27A6.7 6.7 0 1 1 3.87 12.31A0.6 0.6 0 0 1 4.79 11.54ZM2.72 3.29L3.49 5.67 5.87 4.89A0.6 0.6 0 0 1 6.24 6.03L3.29 6.99A0.6 0.6 0 0 1 2.54 6.61L1.58 3.66A0.6 0.6 0 0 1 2.72 3.29ZM9.6 4.6V7.86L11.81 9.19A0.6 0.6 0 0 1 11.19 10.21L8.69 8.71A0.6 0.6 0 0 1 8.4 8.2V4.6A0.6 0.6 0 0 1 9.6 4.6Z"
      fill={color}
    />
  );
}
