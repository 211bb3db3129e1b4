/*
 * Draws a bar whose corner radius, half its height, rounds the ends.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Minus({ color }: GlyphProps) {
  return <Rect x={2.5} y={7.25} width={11} height={1.5} rx={0.75} fill={color} />;
}
