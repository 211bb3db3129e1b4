import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Union({ color }: GlyphProps) {
  return <Rect width={28} height={28} fill={color} />;
}
