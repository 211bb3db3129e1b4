import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Plus({ color }: GlyphProps) {
  return <Rect width={22} height={22} fill={color} />;
}
