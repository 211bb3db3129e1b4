/*
 * Draws a small filled triangle with rounded corners, pointing down.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * It is centred on x = 8.
 */
export function CaretDown({ color }: GlyphProps) {
  return (
    <Path
      d="M5.01 7.16A0.7 0.7 0 0 1 5.54 6H10.46A0.7 0.7 0 0 1 10.99 7.16L8.53 9.99A0.7 0.7 0 0 1 7.47 9.99Z"
      fill={color}
    />
  );
}
