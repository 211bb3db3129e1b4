/*
 * Draws a filled rounded square with three bars cut out, the middle one the tallest.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The bars run counterclockwise, against the square, which leaves them empty.
 */
export function BarChart({ color }: GlyphProps) {
  return (
    <Path
      d="M3.82 3.82A4.5 4.5 0 0 1 7 2.5H17A4.5 4.5 0 0 1 21.5 7V17A4.5 4.5 0 0 1 17 21.5H7A4.5 4.5 0 0 1 2.5 17V7A4.5 4.5 0 0 1 3.82 3.82ZM11 7.25V16.75A1 1 0 0 0 13 16.75V7.25A1 1 0 0 0 11 7.25ZM15.25 10V16.75A1 1 0 0 0 17.25 16.75V10A1 1 0 0 0 15.25 10ZM6.75 12.25V16.75A1 1 0 0 0 8.75 16.75V12.25A1 1 0 0 0 6.75 12.25Z"
      fill={color}
    />
  );
}
