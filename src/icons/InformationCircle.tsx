/*
 * Draws a solid disc with an "i" cut out, its dot and bar winding against the disc.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function InformationCircle({ color }: GlyphProps) {
  return (
    <Path
      d="M4.06 4.06A8.4 8.4 0 0 1 10 1.6A8.4 8.4 0 1 1 4.06 4.06ZM10 7.24A1.02 1.02 0 0 0 11.02 6.22A1.02 1.02 0 1 0 10 7.24ZM10.82 9.21A0.82 0.82 0 0 0 9.18 9.21V14.05A0.83 0.83 0 0 0 10.82 14.05Z"
      fill={color}
    />
  );
}
