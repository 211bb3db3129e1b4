/*
 * Draws a chevron pointing down, as a filled outline with rounded ends, not a stroke.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function DownArrow({ color }: GlyphProps) {
  return (
    <Path
      d="M2.94 3.81L6 6.87 9.06 3.81A0.63 0.63 0 0 1 9.94 4.69L6.44 8.19A0.63 0.63 0 0 1 5.56 8.19L2.06 4.69A0.63 0.63 0 0 1 2.94 3.81Z"
      fill={color}
    />
  );
}
