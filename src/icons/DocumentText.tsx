/*
 * Draws a sheet with a folded corner and two text lines as one filled path.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function DocumentText({ color }: GlyphProps) {
  // The inner sheet winds against the outer, so the nonzero rule leaves a 1.5 border.
  return (
    <Path
      d="M4 5A3 3 0 0 1 7 2H13.58A1.15 1.15 0 0 1 14.4 2.34L19.66 7.6A1.15 1.15 0 0 1 20 8.42V19A3 3 0 0 1 17 22H7A3 3 0 0 1 4 19ZM5.5 5V19A1.5 1.5 0 0 0 7 20.5H17A1.5 1.5 0 0 0 18.5 19V8.56L13.44 3.5H7A1.5 1.5 0 0 0 5.5 5ZM14.5 2.75V7.05A0.45 0.45 0 0 0 14.95 7.5H19.25A0.75 0.75 0 0 1 19.25 9H14.95A1.95 1.95 0 0 1 13 7.05V2.75A0.75 0.75 0 0 1 14.5 2.75ZM8.5 12.25H15.5A0.75 0.75 0 0 1 15.5 13.75H8.5A0.75 0.75 0 0 1 8.5 12.25ZM8.5 16H15.5A0.75 0.75 0 0 1 15.5 17.5H8.5A0.75 0.75 0 0 1 8.5 16Z"
      fill={color}
    />
  );
}
