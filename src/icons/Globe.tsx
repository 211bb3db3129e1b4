/*
 * Draws a globe: a rim, a hollow lens for the meridians and two parallels.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Globe({ color }: GlyphProps) {
  // Rim and lens have reversed inner contours; the parallels cross those holes and still fill
  // there.
  return (
    <Path
      d="M1.4 10A8.6 8.6 0 0 1 18.6 10A8.6 8.6 0 0 1 1.4 10ZM2.6 10A7.4 7.4 0 0 0 17.4 10A7.4 7.4 0 0 0 2.6 10ZM10.39 1.54A11.1 11.1 0 0 1 10.39 18.46A0.6 0.6 0 0 1 9.61 18.46A11.1 11.1 0 0 1 9.61 1.54A0.6 0.6 0 0 1 10.39 1.54ZM10 2.81A9.9 9.9 0 0 0 10 17.19A9.9 9.9 0 0 0 10 2.81ZM2.9 6.4H17.1A0.6 0.6 0 0 1 17.1 7.6H2.9A0.6 0.6 0 0 1 2.9 6.4ZM2.9 12.4H17.1A0.6 0.6 0 0 1 17.1 13.6H2.9A0.6 0.6 0 0 1 2.9 12.4Z"
      fill={color}
    />
  );
}
