/*
 * Fills a 49 by 48 box with the given colour, or white without one.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function TouchID({ color = '#fff' }: GlyphProps) {
  return <Rect width={49} height={48} fill={color} />;
}
