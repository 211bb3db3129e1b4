/*
 * Draws an apple with a bite on its right side and a separate leaf above.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The leaf ends above the fruit; if they overlapped, the even-odd rule would empty the shared
 * area.
 */
export function Apple({ color }: GlyphProps) {
  return (
    <Path
      d="M12.1 7.5C13.2 7.5 14.5 6.4 16.5 6.4C18 6.4 19.4 7.1 20.3 8.3C18.4 9.4 17.4 11 17.4 12.8C17.4 14.9 18.7 16.7 20.7 17.4C19.7 20 17.9 22.4 16.1 22.4C14.8 22.4 14.1 21.6 12.5 21.6C10.8 21.6 10.2 22.4 9 22.4C6.3 22.4 3.4 17.6 3.4 13.1C3.4 8.9 6 6.5 8.6 6.5C10.2 6.5 11.4 7.5 12.1 7.5ZM16.2 1.6C16.4 3.9 14.4 6 12.1 5.9C11.9 3.8 14 1.7 16.2 1.6Z"
      fill={color}
      fillRule="evenodd"
    />
  );
}
