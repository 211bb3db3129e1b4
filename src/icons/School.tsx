/*
 * Draws a graduation cap from three solid pieces: board, base and tassel; gaps between them, not
 * lines, separate the parts.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function School({ color }: GlyphProps) {
  return (
    <Path
      d="M9.64 3.08A0.8 0.8 0 0 1 10.36 3.08L18.48 7.14A0.4 0.4 0 0 1 18.48 7.86L10.36 11.92A0.8 0.8 0 0 1 9.64 11.92L1.52 7.86A0.4 0.4 0 0 1 1.52 7.14ZM10 13.7L15.7 10.85V13.8A2.6 2.6 0 0 1 13.1 16.4H6.9A2.6 2.6 0 0 1 4.3 13.8V10.85ZM18.8 8.2V13.4A0.6 0.6 0 0 1 17.6 13.4V8.2A0.6 0.6 0 0 1 18.8 8.2Z"
      fill={color}
    />
  );
}
