/*
 * Draws an angle with rounded ends, pointing down.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Mirrors `ChevronUp` at y = 12, so change both together.
 */
export function ChevronDown({ color }: GlyphProps) {
  return (
    <Path
      d="M6.62 8.38L12 13.76 17.38 8.38A0.88 0.88 0 0 1 18.62 9.62L12.62 15.62A0.88 0.88 0 0 1 11.38 15.62L5.38 9.62A0.88 0.88 0 0 1 6.62 8.38Z"
      fill={color}
    />
  );
}
