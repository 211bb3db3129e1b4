/*
 * Draws one closed outline, out along radius 9.8, back along 6.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Google({ color }: GlyphProps) {
  return <Path d="M12 10.1H21.62A9.8 9.8 0 1 1 18.93 5.07L16.24 7.76A6 6 0 1 0 17.66 14H12Z" fill={color} />;
}
