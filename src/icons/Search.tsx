/*
 * Draws a magnifier; the handle's round end stays just outside the lens hole, about 4.3 against
 * 4.1.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Search({ color }: GlyphProps) {
  return (
    <Path
      d="M1.6 7A5.4 5.4 0 0 1 12.4 7A5.4 5.4 0 0 1 1.6 7ZM2.9 7A4.1 4.1 0 0 0 11.1 7A4.1 4.1 0 0 0 2.9 7ZM10.96 10.04L14.36 13.44A0.65 0.65 0 0 1 13.44 14.36L10.04 10.96A0.65 0.65 0 0 1 10.96 10.04Z"
      fill={color}
    />
  );
}
