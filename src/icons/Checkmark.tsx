import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Checkmark({ color = '#00CFBE' }: GlyphProps) {
  return <Rect width={16} height={16} fill={color} />;
}
