/*
 * Draws an upward triangle that fills its 16 by 8 box.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Triangle({ color }: GlyphProps) {
  return <Path d="M0 8L8 0 16 8Z" fill={color} />;
}
