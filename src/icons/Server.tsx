/*
 * Draws a stack of three discs: a full ellipse and two bands whose curved tops follow the shape
 * above, 1.1 lower at the middle.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Server({ color }: GlyphProps) {
  return (
    <Path
      d="M1.4 2.4C1.4 1.4 3.4 0.7 6 0.7C8.6 0.7 10.6 1.4 10.6 2.4C10.6 3.4 8.6 4.1 6 4.1C3.4 4.1 1.4 3.4 1.4 2.4ZM1.4 3.45C1.4 4.45 3.4 5.2 6 5.2C8.6 5.2 10.6 4.45 10.6 3.45V5.85C10.6 6.85 8.6 7.6 6 7.6C3.4 7.6 1.4 6.85 1.4 5.85ZM1.4 6.95C1.4 7.95 3.4 8.7 6 8.7C8.6 8.7 10.6 7.95 10.6 6.95V9.35C10.6 10.35 8.6 11.1 6 11.1C3.4 11.1 1.4 10.35 1.4 9.35Z"
      fill={color}
    />
  );
}
