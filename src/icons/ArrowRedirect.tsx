/*
 * Draws a filled arrow that points right, with a tail curving down to the left.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The tail narrows from the head towards its end.
 */
export function ArrowRedirect({ color }: GlyphProps) {
  return (
    <Path
      d="M18.2 10.25A0.8 0.8 0 0 1 17.94 10.85L11.92 16.25A0.7 0.7 0 0 1 10.75 15.73V12.93A11.6 11.6 0 0 0 2.7 17.1A0.45 0.45 0 0 1 1.9 16.7A9.9 9.9 0 0 1 10.75 7.65V4.77A0.7 0.7 0 0 1 11.92 4.25L17.94 9.65A0.8 0.8 0 0 1 18.2 10.25Z"
      fill={color}
    />
  );
}
