/*
 * Draws `SortTriangles` with the up value dominant, 1 against 0.4.
 */
import type { GlyphProps } from './GlyphProps';
import { SortTriangles } from './SortTriangles';

export function SortAsc({ color }: GlyphProps) {
  return <SortTriangles color={color} up={1} down={0.4} />;
}
