/*
 * Draws an arrow pointing down onto a bar.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Download({ color }: GlyphProps) {
  // Shaft and head overlap but wind the same way, so they merge solid.
  return (
    <Path
      d="M12.88 3.75V15.75A0.88 0.88 0 0 1 11.13 15.75V3.75A0.88 0.88 0 0 1 12.88 3.75ZM7.37 9.88L12 14.51 16.63 9.88A0.88 0.88 0 0 1 17.87 11.12L12.62 16.37A0.88 0.88 0 0 1 11.38 16.37L6.13 11.12A0.88 0.88 0 0 1 7.37 9.88ZM4.5 19.88H19.5A0.88 0.88 0 0 1 19.5 21.63H4.5A0.88 0.88 0 0 1 4.5 19.88Z"
      fill={color}
    />
  );
}
