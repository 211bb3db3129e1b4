/*
 * Strokes a rounded frame with an arrow pointing to its upper right.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function OrderSubmitted({ color }: GlyphProps) {
  // The arrow is one path of two separate lines, shaft and head, which meet at the tip (13.1,
  // 6.9).
  return (
    <>
      <Path
        d="M2 6A4 4 0 0 1 6 2H14A4 4 0 0 1 18 6V14A4 4 0 0 1 14 18H6A4 4 0 0 1 2 14Z"
        stroke={color}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="transparent"
      />
      <Path
        d="M6.9 13.1L13.1 6.9M7.9 6.9H13.1V12.1"
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeMiterlimit={10}
      />
    </>
  );
}
