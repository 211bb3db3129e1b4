/*
 * Draws a paper plane outline; the reversed inner contour hollows it, and a diagonal bar inside
 * stays filled as the fold.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Send({ color }: GlyphProps) {
  return (
    <Path
      d="M20.77 4.34L15.25 19.83A1.45 1.45 0 0 1 12.59 20L9.34 13.66 3 10.41A1.45 1.45 0 0 1 3.17 7.75L18.66 2.23A1.65 1.65 0 0 1 20.77 4.34ZM19.36 3.83A0.15 0.15 0 0 0 19.17 3.64L3.79 9.12 10.24 12.43A0.75 0.75 0 0 1 10.57 12.76L13.88 19.21ZM9.47 12.47L13.47 8.47A0.75 0.75 0 0 1 14.53 9.53L10.53 13.53A0.75 0.75 0 0 1 9.47 12.47Z"
      fill={color}
    />
  );
}
