/*
 * Draws a pencil outline with its tip at the lower left.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Pencil({ color }: GlyphProps) {
  // The reversed inner contour hollows the body; the band near the top winds with the outer one
  // and stays filled.
  return (
    <Path
      d="M3.68 17.64A1.1 1.1 0 0 1 2.36 16.32L3.19 12.78A1.2 1.2 0 0 1 3.51 12.2L12.27 3.44A2.3 2.3 0 0 1 15.53 3.44L16.56 4.47A2.3 2.3 0 0 1 16.56 7.73L7.8 16.49A1.2 1.2 0 0 1 7.22 16.81ZM3.84 16.16L6.85 15.46 15.57 6.74A0.9 0.9 0 0 0 15.57 5.46L14.54 4.43A0.9 0.9 0 0 0 13.26 4.43L4.54 13.15ZM12.29 4.41L15.59 7.71A0.7 0.7 0 0 1 14.61 8.69L11.31 5.39A0.7 0.7 0 0 1 12.29 4.41Z"
      fill={color}
    />
  );
}
