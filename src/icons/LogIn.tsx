/*
 * Draws an arrow pointing right into a frame.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function LogIn({ color }: GlyphProps) {
  // The frame is open on its left, where the arrow enters; lines are filled outlines 1.3 wide, so
  // no stroke is set.
  return (
    <Path
      d="M6 2.35H10.5A2.65 2.65 0 0 1 13.15 5V15A2.65 2.65 0 0 1 10.5 17.65H6A0.65 0.65 0 0 1 6 16.35H10.5A1.35 1.35 0 0 0 11.85 15V5A1.35 1.35 0 0 0 10.5 3.65H6A0.65 0.65 0 0 1 6 2.35ZM1.25 9.35H8.5A0.65 0.65 0 0 1 8.5 10.65H1.25A0.65 0.65 0 0 1 1.25 9.35ZM5.96 6.54L8.96 9.54A0.65 0.65 0 0 1 8.96 10.46L5.96 13.46A0.65 0.65 0 0 1 5.04 12.54L7.58 10 5.04 7.46A0.65 0.65 0 0 1 5.96 6.54Z"
      fill={color}
    />
  );
}
