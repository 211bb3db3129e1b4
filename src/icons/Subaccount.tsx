/*
 * Draws two people side by side, the left one larger, over the frame from RoundedFrame.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';
import { RoundedFrame } from './RoundedFrame';

export function Subaccount({ color }: GlyphProps) {
  // The right body's left edge is an arc of radius 3.84 around the same centre as the left
  // shoulder's 2.94, which keeps an even gap of 0.9 between them.
  return (
    <>
      <RoundedFrame color={color} />
      <Path
        d="M5.81 7.69A1.79 1.79 0 0 1 9.38 7.69A1.79 1.79 0 0 1 5.81 7.69ZM4.1 13.01A2.94 2.94 0 0 1 7.04 10.07H8.16A2.94 2.94 0 0 1 11.1 13.01V13.7A0.5 0.5 0 0 1 10.6 14.2H4.6A0.5 0.5 0 0 1 4.1 13.7ZM14.14 6.37A1.61 1.61 0 0 1 14.59 7.72A1.61 1.61 0 1 1 14.14 6.37ZM12 13.7V13.01A3.84 3.84 0 0 0 10.85 10.26A2.52 2.52 0 0 1 12.52 9.62H13.48A2.52 2.52 0 0 1 16 12.14V13.65A0.55 0.55 0 0 1 15.45 14.2H11.91A1.4 1.4 0 0 0 12 13.7Z"
        fill={color}
      />
    </>
  );
}
