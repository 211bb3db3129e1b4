/*
 * Draws two crossing rounded bars; both wind the same way, so the crossing stays solid.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Plus({ color }: GlyphProps) {
  return (
    <Path
      d="M3.75 10.13H18.25A0.88 0.88 0 0 1 18.25 11.88H3.75A0.88 0.88 0 0 1 3.75 10.13ZM11.88 3.75V18.25A0.88 0.88 0 0 1 10.13 18.25V3.75A0.88 0.88 0 0 1 11.88 3.75Z"
      fill={color}
    />
  );
}
