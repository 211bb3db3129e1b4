/*
 * Draws a rounded warning triangle with an exclamation mark.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Warning({ color = 'white' }: GlyphProps) {
  // The mark's subpaths run against the outline's direction, so the nonzero rule leaves them as
  // holes.
  return (
    <Path
      d="M8.3 1.73L12.88 9.6A1.4 1.4 0 0 1 11.67 11.7H2.33A1.4 1.4 0 0 1 1.12 9.6L5.7 1.73A1.5 1.5 0 0 1 8.3 1.73ZM7.68 4.2A0.67 0.67 0 0 0 6.32 4.2V7.1A0.68 0.68 0 0 0 7.68 7.1ZM7 8.5A0.85 0.85 0 0 0 7 10.2A0.85 0.85 0 0 0 7 8.5Z"
      fill={color}
    />
  );
}
