/*
 * Draws four separate rounded bars of different heights.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * They stand on y = 21, so only the top edge sets the height: 21 - 13 = 8 for the first.
 */
export function Chart({ color }: GlyphProps) {
  return (
    <Path
      d="M3 14A1 1 0 0 1 4 13H5A1 1 0 0 1 6 14V20A1 1 0 0 1 5 21H4A1 1 0 0 1 3 20ZM8 8A1 1 0 0 1 9 7H10A1 1 0 0 1 11 8V20A1 1 0 0 1 10 21H9A1 1 0 0 1 8 20ZM13 11A1 1 0 0 1 14 10H15A1 1 0 0 1 16 11V20A1 1 0 0 1 15 21H14A1 1 0 0 1 13 20ZM18 4A1 1 0 0 1 19 3H20A1 1 0 0 1 21 4V20A1 1 0 0 1 20 21H19A1 1 0 0 1 18 20Z"
      fill={color}
    />
  );
}
