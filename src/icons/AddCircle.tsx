import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function AddCircle({ color }: GlyphProps) {
  return <Rect width={17} height={16} fill={color} />;
}
