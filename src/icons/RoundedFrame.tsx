import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/** The frame around the glyphs of accounts. */
export function RoundedFrame({ color }: GlyphProps) {
  // The stroke is centred on the path, so the frame covers 1 to 19; the transparent fill lets
  // whatever lies beneath show through.
  return (
    <Path
      d="M1.75 6A4.25 4.25 0 0 1 6 1.75H14A4.25 4.25 0 0 1 18.25 6V14A4.25 4.25 0 0 1 14 18.25H6A4.25 4.25 0 0 1 1.75 14Z"
      stroke={color}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="transparent"
    />
  );
}
