/*
 * Paints a solid 12 by 12 square in the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Email({ color }: GlyphProps) {
  return <Rect width={12} height={12} fill={color} />;
}
