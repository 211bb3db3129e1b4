import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FileWithCheckMark({ color }: GlyphProps) {
  return <Rect width={24} height={24} fill={color} />;
}
