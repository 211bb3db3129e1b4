/*
 * Draws a filled disc with a tick cut out.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The tick runs counterclockwise, against the disc, so it stays empty.
 */
export function CheckmarkCircle({ color }: GlyphProps) {
  return (
    <Path
      d="M12 2A10 10 0 0 1 22 12A10 10 0 1 1 12 2ZM10.59 14.25L8.02 11.68A0.9 0.9 0 0 0 6.74 12.95L10 16.21A0.9 0.9 0 0 0 11.31 16.16L17.3 9.34A0.9 0.9 0 0 0 15.94 8.15Z"
      fill={color}
    />
  );
}
