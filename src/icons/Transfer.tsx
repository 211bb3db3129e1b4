/*
 * Draws an arrow that leaves a half disc to the right.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Transfer({ color }: GlyphProps) {
  // The half disc has a notch 4.6 high around the 1.75 thick shaft, which keeps the two apart in
  // one colour.
  return (
    <Path
      d="M11.4 9.7H7A2.3 2.3 0 0 0 7 14.3H11.4V20.8A0.9 0.9 0 0 1 10.4 21.7A9.75 9.75 0 0 1 10.4 2.3A0.9 0.9 0 0 1 11.4 3.2ZM7 11.13H21A0.88 0.88 0 0 1 21 12.88H7A0.88 0.88 0 0 1 7 11.13ZM16.85 14.92L19.76 12 16.85 9.08A0.88 0.88 0 0 1 18.08 7.85L21.62 11.38A0.88 0.88 0 0 1 21.62 12.62L18.08 16.15A0.88 0.88 0 0 1 16.85 14.92Z"
      fill={color}
    />
  );
}
