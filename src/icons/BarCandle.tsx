/*
 * Fills a rectangle of 19 by 20 units with the colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function BarCandle({ color }: GlyphProps) {
  return <Rect width={19} height={20} fill={color} />;
}
