/*
 * Draws a ring around two opposite arrows, the upper one pointing left and the lower one right.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function TradeConfirmation({ color = '#fff' }: GlyphProps) {
  // These are line drawings: the transparent fill keeps the ring and arrowheads from being filled
  // in, and the colour goes to the strokes.
  return (
    <>
      <Path
        d="M1.75 10A8.25 8.25 0 0 1 18.25 10A8.25 8.25 0 0 1 1.75 10Z"
        stroke={color}
        strokeWidth={1.25}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="transparent"
      />
      <Path
        d="M13.75 7.75H6.25M8.3 5.7L6.25 7.75 8.3 9.8M6.25 12.25H13.75M11.7 14.3L13.75 12.25 11.7 10.2"
        stroke={color}
        strokeWidth={1.25}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeMiterlimit={10}
        fill="transparent"
      />
    </>
  );
}
