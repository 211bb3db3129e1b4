/*
 * Draws an arrow pointing left, white when no colour is passed; shaft and head overlap and merge
 * into one shape.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function LeftArrow({ color = 'white' }: GlyphProps) {
  return (
    <Path
      d="M20 12.88H4.25A0.88 0.88 0 0 1 4.25 11.13H20A0.88 0.88 0 0 1 20 12.88ZM11.62 5.87L5.49 12 11.62 18.13A0.88 0.88 0 0 1 10.38 19.37L3.63 12.62A0.88 0.88 0 0 1 3.63 11.38L10.38 4.63A0.88 0.88 0 0 1 11.62 5.87Z"
      fill={color}
    />
  );
}
