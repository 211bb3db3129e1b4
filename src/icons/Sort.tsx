import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Sort({ color }: GlyphProps) {
  return <Rect width={6} height={12} fill={color} />;
}
