import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Close({ color }: GlyphProps) {
  return <Rect width={14} height={14} fill={color} />;
}
