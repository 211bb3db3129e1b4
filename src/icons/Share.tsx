import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Share({ color }: GlyphProps) {
  return <Rect width={24} height={25} fill={color} />;
}
