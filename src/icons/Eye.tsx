import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Eye({ color }: GlyphProps) {
  return <Rect width={24} height={16} fill={color} />;
}
