/*
 * Draws the sort icon with its lower triangle at full strength and the upper one dimmed.
 */
import type { GlyphProps } from './GlyphProps';
import { SortTriangles } from './SortTriangles';

export function SortDesc({ color }: GlyphProps) {
  return <SortTriangles color={color} up={0.4} down={1} />;
}
