import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function SortingArrows({ color }: GlyphProps) {
  return <Rect width={16} height={16} fill={color} />;
}
