/*
 * Draws a solid disc with two overlapping ticks cut out.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function DoubleCheckmarkCircle({ color }: GlyphProps) {
  // Both ticks wind against the disc, so nonzero filling leaves them empty.
  return (
    <Path
      d="M22 12A10 10 0 0 1 12 22A10 10 0 1 1 22 12ZM13.08 14.18L12.45 13.55A0.78 0.78 0 0 0 11.35 14.65L12.55 15.85A0.78 0.78 0 0 0 13.67 15.83L19.57 9.43A0.78 0.78 0 0 0 18.43 8.37ZM5.55 11.75A0.78 0.78 0 0 0 4.45 12.85L7.45 15.85A0.78 0.78 0 0 0 8.57 15.82L14.37 9.42A0.77 0.77 0 0 0 13.23 8.38L7.97 14.18Z"
      fill={color}
    />
  );
}
