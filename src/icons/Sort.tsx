/*
 * Draws `SortTriangles` with equal values, 0.5 up and 0.5 down.
 */
import type { GlyphProps } from './GlyphProps';
import { SortTriangles } from './SortTriangles';

export function Sort({ color }: GlyphProps) {
  return <SortTriangles color={color} up={0.5} down={0.5} />;
}
