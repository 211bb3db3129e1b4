/*
 * Fills a 23 by 22 box, white by default.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Wallet({ color = '#FFFFFF' }: GlyphProps) {
  return <Rect width={23} height={22} fill={color} />;
}
