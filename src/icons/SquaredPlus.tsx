/*
 * Draws a plus sign over the frame from RoundedFrame, both in the caller's colour.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';
import { RoundedFrame } from './RoundedFrame';

export function SquaredPlus({ color }: GlyphProps) {
  // Both bars run clockwise, so their crossing stays filled under the default nonzero fill rule.
  return (
    <>
      <RoundedFrame color={color} />
      <Path
        d="M6.25 9.25H13.75A0.75 0.75 0 0 1 13.75 10.75H6.25A0.75 0.75 0 0 1 6.25 9.25ZM10.75 6.25V13.75A0.75 0.75 0 0 1 9.25 13.75V6.25A0.75 0.75 0 0 1 10.75 6.25Z"
        fill={color}
      />
    </>
  );
}
