/*
 * Draws an arrow pointing right out of a frame.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function LogOut({ color }: GlyphProps) {
  // The frame is open on its right and the shaft starts inside it, at 9.75; lines are filled
  // outlines 1.6 wide.
  return (
    <Path
      d="M10 4.3H6A1.45 1.45 0 0 0 4.55 5.75V18.25A1.45 1.45 0 0 0 6 19.7H10A0.8 0.8 0 0 1 10 21.3H6A3.05 3.05 0 0 1 2.95 18.25V5.75A3.05 3.05 0 0 1 6 2.7H10A0.8 0.8 0 0 1 10 4.3ZM9.75 11.2H20.5A0.8 0.8 0 0 1 20.5 12.8H9.75A0.8 0.8 0 0 1 9.75 11.2ZM16.57 6.93L21.07 11.43A0.8 0.8 0 0 1 21.07 12.57L16.57 17.07A0.8 0.8 0 0 1 15.43 15.93L19.37 12 15.43 8.07A0.8 0.8 0 0 1 16.57 6.93Z"
      fill={color}
    />
  );
}
