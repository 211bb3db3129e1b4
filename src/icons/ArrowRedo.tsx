/*
 * Draws an arrow that makes a U-turn and points right at the top.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Shaft and head both run clockwise, so their overlap stays filled.
 */
export function ArrowRedo({ color }: GlyphProps) {
  return (
    <Path
      d="M20.25 10.13H8.75A4.13 4.13 0 0 0 8.75 18.38H14.5A0.88 0.88 0 0 1 14.5 20.13H8.75A5.88 5.88 0 0 1 8.75 8.38H20.25A0.88 0.88 0 0 1 20.25 10.13ZM16.37 4.13L20.87 8.63A0.88 0.88 0 0 1 20.87 9.87L16.37 14.37A0.88 0.88 0 0 1 15.13 13.13L19.01 9.25 15.13 5.37A0.88 0.88 0 0 1 16.37 4.13Z"
      fill={color}
    />
  );
}
