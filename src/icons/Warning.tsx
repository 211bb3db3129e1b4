import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Warning({ color = 'white' }: GlyphProps) {
  return <Rect width={14} height={12} fill={color} />;
}
