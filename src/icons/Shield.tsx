/*
 * Fills one closed shield outline, symmetric about x = 10, with rounded corners and tip.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Shield({ color }: GlyphProps) {
  return (
    <Path
      d="M9.6 1.65A1.2 1.2 0 0 1 10.4 1.65L16.4 3.85A1.2 1.2 0 0 1 17.2 5V9.4A9.3 9.3 0 0 1 10.5 18.35A1.6 1.6 0 0 1 9.5 18.35A9.3 9.3 0 0 1 2.8 9.4V5A1.2 1.2 0 0 1 3.6 3.85Z"
      fill={color}
    />
  );
}
