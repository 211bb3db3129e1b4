/*
 * Paints a solid 17 by 20 rectangle in the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Options({ color }: GlyphProps) {
  return <Rect width={17} height={20} fill={color} />;
}
