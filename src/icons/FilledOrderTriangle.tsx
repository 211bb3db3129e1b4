import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FilledOrderTriangle({ color }: GlyphProps) {
  return <Rect width={8} height={10} fill={color} />;
}
