/*
 * Draws two outlined sheets with folded corners, one in front of the other, white by default.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The back sheet's line is left open where the front one covers it, as a transparent fill hides
 * nothing.
 */
export function Copy({ color = '#fff' }: GlyphProps) {
  return (
    <Path
      d="M2 6.75A1.25 1.25 0 0 1 3.25 5.5H6.58A0.4 0.4 0 0 1 6.87 5.62L9.63 8.38A0.4 0.4 0 0 1 9.75 8.67V13.25A1.25 1.25 0 0 1 8.5 14.5H3.25A1.25 1.25 0 0 1 2 13.25ZM6.75 5.5V7.9A0.6 0.6 0 0 0 7.35 8.5H9.75M6.25 3.25V2.75A1.25 1.25 0 0 1 7.5 1.5H11L14 4.5V9.75A1.25 1.25 0 0 1 12.75 11H12M11 1.5V3.9A0.6 0.6 0 0 0 11.6 4.5H14"
      stroke={color}
      strokeWidth={1}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="transparent"
    />
  );
}
