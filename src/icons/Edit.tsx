/*
 * Strokes a pencil over a box, in light grey when no colour is passed.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Edit({ color = '#CCCFD1' }: GlyphProps) {
  // The box path stays unclosed, which leaves its top right corner free for the pencil.
  return (
    <Path
      d="M9.75 3.25H5.5A2.25 2.25 0 0 0 3.25 5.5V14.5A2.25 2.25 0 0 0 5.5 16.75H14.5A2.25 2.25 0 0 0 16.75 14.5V10.25M8.1 12.27A0.3 0.3 0 0 1 7.73 11.9L8.37 9.5A0.4 0.4 0 0 1 8.48 9.32L14.21 3.59A1.4 1.4 0 0 1 16.19 3.59L16.41 3.81A1.4 1.4 0 0 1 16.41 5.79L10.68 11.52A0.4 0.4 0 0 1 10.5 11.63Z"
      stroke={color}
      strokeWidth={1.25}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="transparent"
    />
  );
}
