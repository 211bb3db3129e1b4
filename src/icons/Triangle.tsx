import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Triangle({ color }: GlyphProps) {
  return <Rect width={16} height={8} fill={color} />;
}
