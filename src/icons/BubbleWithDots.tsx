/*
 * Draws a speech bubble as an outline with three dots in it.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Directions add up: the outer edge counts 1, the inner edge takes it to 0, and a dot back to 1.
 */
export function BubbleWithDots({ color = '#CCCFD1' }: GlyphProps) {
  return (
    <Path
      d="M2.26 10.76A6.5 6.5 0 1 1 5.24 13.74L2.41 14.29A0.6 0.6 0 0 1 1.71 13.59ZM3.48 10.78L3.06 12.94 5.22 12.52A0.6 0.6 0 0 1 5.61 12.58A5.3 5.3 0 1 0 3.42 10.39A0.6 0.6 0 0 1 3.48 10.78ZM4.4 7.9A0.9 0.9 0 0 1 6.2 7.9A0.9 0.9 0 0 1 4.4 7.9ZM7.2 7.9A0.9 0.9 0 0 1 9 7.9A0.9 0.9 0 0 1 7.2 7.9ZM10 7.9A0.9 0.9 0 0 1 11.8 7.9A0.9 0.9 0 0 1 10 7.9Z"
      fill={color}
    />
  );
}
