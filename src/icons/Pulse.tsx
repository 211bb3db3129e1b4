/*
 * Draws a heartbeat line as one closed outline, out along its upper edge and back along the lower,
 * without a stroke.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Pulse({ color }: GlyphProps) {
  return (
    <Path
      d="M1.75 9.75H4.73L7.05 3.49A0.75 0.75 0 0 1 8.46 3.51L12.05 14.07 13.55 10.23A0.75 0.75 0 0 1 14.25 9.75H18.25A0.75 0.75 0 0 1 18.25 11.25H14.76L12.7 16.52A0.75 0.75 0 0 1 11.29 16.49L7.72 5.99 5.95 10.76A0.75 0.75 0 0 1 5.25 11.25H1.75A0.75 0.75 0 0 1 1.75 9.75Z"
      fill={color}
    />
  );
}
