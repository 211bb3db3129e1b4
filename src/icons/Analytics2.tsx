/*
 * Draws a rising zigzag line above an L-shaped pair of axes.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The lines are closed outlines, 1.75 units thick, because the path is filled, not stroked.
 */
export function Analytics2({ color }: GlyphProps) {
  return (
    <Path
      d="M4.38 3.5V18.25A1.38 1.38 0 0 0 5.75 19.63H20.5A0.88 0.88 0 0 1 20.5 21.38H5.75A3.13 3.13 0 0 1 2.63 18.25V3.5A0.88 0.88 0 0 1 4.38 3.5ZM7.08 14.44L11.08 9.69A0.88 0.88 0 0 1 12.34 9.6L14.64 11.71 19.31 5.71A0.88 0.88 0 0 1 20.69 6.79L15.44 13.54A0.88 0.88 0 0 1 14.16 13.65L11.83 11.51 8.42 15.56A0.88 0.88 0 0 1 7.08 14.44Z"
      fill={color}
    />
  );
}
