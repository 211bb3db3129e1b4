/*
 * Draws an arrow that rises out of a half disc.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Withdraw({ color }: GlyphProps) {
  // The notch from x = 9.7 to 14.3 leaves a gap around the shaft, which has the same colour.
  return (
    <Path
      d="M9.7 12.6V17A2.3 2.3 0 0 0 14.3 17V12.6H20.8A0.9 0.9 0 0 1 21.7 13.6A9.75 9.75 0 0 1 2.3 13.6A0.9 0.9 0 0 1 3.2 12.6ZM11.13 17V3A0.88 0.88 0 0 1 12.88 3V17A0.88 0.88 0 0 1 11.13 17ZM14.92 7.15L12 4.24 9.08 7.15A0.88 0.88 0 0 1 7.85 5.92L11.38 2.38A0.88 0.88 0 0 1 12.62 2.38L16.15 5.92A0.88 0.88 0 0 1 14.92 7.15Z"
      fill={color}
    />
  );
}
