/*
 * Paints a solid 16 by 22 rectangle in the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function OptionBTC({ color }: GlyphProps) {
  return <Rect width={16} height={22} fill={color} />;
}
