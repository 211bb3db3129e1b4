/*
 * Draws an arrow pointing down into a bowl.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The bowl's upper edge follows the arrowhead at a distance, so keep them in step. Shaft and head
 * both run clockwise, which keeps their overlap filled.
 */
export function Deposit({ color }: GlyphProps) {
  return (
    <Path
      d="M6.17 12.6A2.3 2.3 0 0 0 6.84 14.34L10.37 17.88A2.3 2.3 0 0 0 13.63 17.88L17.16 14.34A2.3 2.3 0 0 0 17.83 12.6H20.8A0.9 0.9 0 0 1 21.7 13.6A9.75 9.75 0 0 1 2.3 13.6A0.9 0.9 0 0 1 3.2 12.6ZM12.88 2.5V16.25A0.88 0.88 0 0 1 11.13 16.25V2.5A0.88 0.88 0 0 1 12.88 2.5ZM9.08 12.1L12 15.01 14.92 12.1A0.88 0.88 0 0 1 16.15 13.33L12.62 16.87A0.88 0.88 0 0 1 11.38 16.87L7.85 13.33A0.88 0.88 0 0 1 9.08 12.1Z"
      fill={color}
    />
  );
}
