/*
 * Draws two ticks side by side, the second partly hidden by the first.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The second has just a stub of its short arm, which keeps a gap between them.
 */
export function CheckmarkDouble({ color }: GlyphProps) {
  return (
    <Path
      d="M1.93 10.07L4.88 13.01 11.65 5.59A0.75 0.75 0 0 1 12.75 6.61L5.45 14.61A0.75 0.75 0 0 1 4.37 14.63L0.87 11.13A0.75 0.75 0 0 1 1.93 10.07ZM9.93 11.97L10.99 13.03 18.06 5.58A0.75 0.75 0 0 1 19.14 6.62L11.54 14.62A0.75 0.75 0 0 1 10.47 14.63L8.87 13.03A0.75 0.75 0 0 1 9.93 11.97Z"
      fill={color}
    />
  );
}
