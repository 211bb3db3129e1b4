import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function BubbleWithDots({ color = '#CCCFD1' }: GlyphProps) {
  return <Rect width={16} height={16} fill={color} />;
}
