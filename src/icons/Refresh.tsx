/*
 * Draws a circular arrow: a ring 1.75 wide, open at the right, with the arrowhead at its upper
 * end.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Refresh({ color }: GlyphProps) {
  return (
    <Path
      d="M20.89 13.5A8.97 8.97 0 1 1 18.01 5.58A0.88 0.88 0 0 1 16.83 6.88A7.22 7.22 0 1 0 19.15 13.26A0.88 0.88 0 0 1 20.89 13.5ZM13.19 6.92L16.29 5.73 15.1 2.62A0.88 0.88 0 0 1 16.73 2L18.24 5.92A0.88 0.88 0 0 1 17.73 7.05L13.81 8.55A0.88 0.88 0 0 1 13.19 6.92Z"
      fill={color}
    />
  );
}
