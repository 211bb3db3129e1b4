/*
 * Draws an angle with rounded ends, pointing right.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * It is centred on y = 10, not 12.
 */
export function ChevronRight({ color }: GlyphProps) {
  return (
    <Path
      d="M8.03 4.47L13.03 9.47A0.75 0.75 0 0 1 13.03 10.53L8.03 15.53A0.75 0.75 0 0 1 6.97 14.47L11.44 10 6.97 5.53A0.75 0.75 0 0 1 8.03 4.47Z"
      fill={color}
    />
  );
}
