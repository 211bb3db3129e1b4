/*
 * Draws a filled disc with a plus cut out.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The plus runs counterclockwise, against the disc, which makes it a hole.
 */
export function AddCircle({ color }: GlyphProps) {
  return (
    <Path
      d="M3.62 3.12A6.9 6.9 0 0 1 8.5 1.1A6.9 6.9 0 1 1 3.62 3.12ZM9.2 7.3V4.9A0.7 0.7 0 0 0 7.8 4.9V7.3H5.4A0.7 0.7 0 0 0 5.4 8.7H7.8V11.1A0.7 0.7 0 0 0 9.2 11.1V8.7H11.6A0.7 0.7 0 0 0 11.6 7.3Z"
      fill={color}
    />
  );
}
