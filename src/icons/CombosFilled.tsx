/*
 * Draws a filled rounded square with the edge of a second one showing behind its top right corner.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The gap between them is about 2.3 units.
 */
export function CombosFilled({ color }: GlyphProps) {
  return (
    <Path
      d="M1.5 7.4A2.4 2.4 0 0 1 3.9 5H8.6A2.4 2.4 0 0 1 11 7.4V12.1A2.4 2.4 0 0 1 8.6 14.5H3.9A2.4 2.4 0 0 1 1.5 12.1ZM5.5 1.48H11.4A3.13 3.13 0 0 1 14.53 4.6V10.5A0.63 0.63 0 0 1 13.28 10.5V4.6A1.88 1.88 0 0 0 11.4 2.73H5.5A0.63 0.63 0 0 1 5.5 1.48Z"
      fill={color}
    />
  );
}
