/*
 * Paints a solid 48 by 49 rectangle, white without a colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FaceIDAndroid({ color = '#fff' }: GlyphProps) {
  return <Rect width={48} height={49} fill={color} />;
}
