/*
 * Draws a head and shoulders as two solid shapes, kept apart by a gap of about 1.36.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Person({ color }: GlyphProps) {
  return (
    <Path
      d="M7.92 7.08A4.08 4.08 0 0 1 16.08 7.08A4.08 4.08 0 0 1 7.92 7.08ZM4 19.24A6.72 6.72 0 0 1 10.72 12.52H13.28A6.72 6.72 0 0 1 20 19.24V19.76A0.99 0.99 0 0 1 19.01 20.75H4.99A0.99 0.99 0 0 1 4 19.76Z"
      fill={color}
    />
  );
}
