/*
 * Fills a 20 by 20 box with the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Trash({ color }: GlyphProps) {
  return <Rect width={20} height={20} fill={color} />;
}
