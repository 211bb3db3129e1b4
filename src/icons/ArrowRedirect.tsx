import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function ArrowRedirect({ color }: GlyphProps) {
  return <Rect width={20} height={21} fill={color} />;
}
