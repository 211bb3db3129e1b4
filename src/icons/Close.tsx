/*
 * Draws a cross from two diagonal bars.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Both bars run clockwise; otherwise the square where they cross would be empty.
 */
export function Close({ color }: GlyphProps) {
  return (
    <Path
      d="M2.82 1.68L12.32 11.18A0.8 0.8 0 0 1 11.18 12.32L1.68 2.82A0.8 0.8 0 0 1 2.82 1.68ZM12.32 2.82L2.82 12.32A0.8 0.8 0 0 1 1.68 11.18L11.18 1.68A0.8 0.8 0 0 1 12.32 2.82Z"
      fill={color}
    />
  );
}
