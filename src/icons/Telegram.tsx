/*
 * Draws a paper plane as one outline; its fold is a notch in that outline, not a second shape.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Telegram({ color }: GlyphProps) {
  return (
    <Path
      d="M21.58 4.03A0.5 0.5 0 0 0 20.91 3.45L3.15 10.41A0.5 0.5 0 0 0 3.17 11.35L7 12.7 17.9 6.2 9.5 14.1 9.25 19.16A0.4 0.4 0 0 0 9.93 19.47L12.3 17.1 16.75 20.29A0.7 0.7 0 0 0 17.84 19.88Z"
      fill={color}
    />
  );
}
