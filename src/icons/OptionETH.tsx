import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function OptionETH({ color }: GlyphProps) {
  return <Rect width={14} height={21} fill={color} />;
}
