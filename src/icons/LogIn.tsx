import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function LogIn({ color }: GlyphProps) {
  return <Rect width={14} height={20} fill={color} />;
}
