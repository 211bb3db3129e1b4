/*
 * Fills a rectangle of 21 by 20 units with the colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function ArrowsCircling({ color }: GlyphProps) {
  return <Rect width={21} height={20} fill={color} />;
}
