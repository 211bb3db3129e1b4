/*
 * Draws a faceted two-part diamond without a disc.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function OptionETH({ color }: GlyphProps) {
  // Without a colour the facets use three greys; with one they all take it, and the picture
  // becomes a flat silhouette.
  return (
    <>
      <Path d="M7 0L13.6 10.8L7 14.7L.4 10.8Z" fill={color || '#FAFAFB'} />
      <Path d="M7 0L7 7.9L13.6 10.8Z" fill={color || '#E7E8E9'} />
      <Path d="M.4 10.8L7 7.9L13.6 10.8L7 14.7Z" fill={color || '#E7E8E9'} />
      <Path d="M13.6 10.8L7 14.7L7 7.9Z" fill={color || '#CCCFD1'} />
      <Path d="M.4 12.3L7 16.2L13.6 12.3L7 21Z" fill={color || '#FAFAFB'} />
      <Path d="M13.6 12.3L7 21L7 16.2Z" fill={color || '#E7E8E9'} />
    </>
  );
}
