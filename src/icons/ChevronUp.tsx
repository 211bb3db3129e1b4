/*
 * Draws an angle with rounded ends, pointing up.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Mirrors `ChevronDown` at y = 12, so change both together.
 */
export function ChevronUp({ color }: GlyphProps) {
  return (
    <Path
      d="M5.38 14.38L11.38 8.38A0.88 0.88 0 0 1 12.62 8.38L18.62 14.38A0.88 0.88 0 0 1 17.38 15.62L12 10.24 6.62 15.62A0.88 0.88 0 0 1 5.38 14.38Z"
      fill={color}
    />
  );
}
