/*
 * Paints a solid 24 by 24 square in the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function SettingsOutlined({ color }: GlyphProps) {
  return <Rect width={24} height={24} fill={color} />;
}
