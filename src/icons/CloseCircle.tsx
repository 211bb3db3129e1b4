/*
 * Draws a filled disc with a cross cut out, white by default.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The cross runs counterclockwise, against the disc, which makes it a hole.
 */
export function CloseCircle({ color = '#fff' }: GlyphProps) {
  return (
    <Path
      d="M12 2A10 10 0 0 1 22 12A10 10 0 1 1 12 2ZM12 10.73L9.14 7.86A0.9 0.9 0 0 0 7.86 9.14L10.73 12 7.86 14.86A0.9 0.9 0 0 0 9.14 16.14L12 13.27 14.86 16.14A0.9 0.9 0 0 0 16.14 14.86L13.27 12 16.14 9.14A0.9 0.9 0 0 0 14.86 7.86Z"
      fill={color}
    />
  );
}
