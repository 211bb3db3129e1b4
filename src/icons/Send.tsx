import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Send({ color }: GlyphProps) {
  return <Rect width={23} height={22} fill={color} />;
}
