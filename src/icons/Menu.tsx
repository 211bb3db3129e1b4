/*
 * Draws three rounded bars, each 1.75 high and 5.75 below the last, as one filled path.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Menu({ color }: GlyphProps) {
  return (
    <Path
      d="M4 5.38H20A0.88 0.88 0 0 1 20 7.13H4A0.88 0.88 0 0 1 4 5.38ZM4 11.13H20A0.88 0.88 0 0 1 20 12.88H4A0.88 0.88 0 0 1 4 11.13ZM4 16.88H20A0.88 0.88 0 0 1 20 18.63H4A0.88 0.88 0 0 1 4 16.88Z"
      fill={color}
    />
  );
}
