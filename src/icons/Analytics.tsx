/*
 * Draws a zigzag line with a dot at each of its four points.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Line and dots all run clockwise; with opposite directions, their overlaps would become holes.
 */
export function Analytics({ color }: GlyphProps) {
  return (
    <Path
      d="M2.97 16.7L8.37 9.9A0.8 0.8 0 0 1 9.48 9.76L14.23 13.28 19.75 5.73A0.8 0.8 0 0 1 21.05 6.67L15.05 14.87A0.8 0.8 0 0 1 13.92 15.04L9.15 11.5 4.23 17.7A0.8 0.8 0 0 1 2.97 16.7ZM1.5 17.2A2.1 2.1 0 0 1 5.7 17.2A2.1 2.1 0 0 1 1.5 17.2ZM6.9 10.4A2.1 2.1 0 0 1 11.1 10.4A2.1 2.1 0 0 1 6.9 10.4ZM12.3 14.4A2.1 2.1 0 0 1 16.5 14.4A2.1 2.1 0 0 1 12.3 14.4ZM18.3 6.2A2.1 2.1 0 0 1 22.5 6.2A2.1 2.1 0 0 1 18.3 6.2Z"
      fill={color}
    />
  );
}
