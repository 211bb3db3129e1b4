/*
 * Draws a solid sheet with two text lines cut out of it.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function DocumentText2({ color }: GlyphProps) {
  // The bars wind against the sheet, so they become holes; the corner triangle stays 1.1 clear of
  // it.
  return (
    <Path
      d="M13.35 6.4A2.25 2.25 0 0 0 15.6 8.65H20A0.4 0.4 0 0 1 20 8.67V19.25A2.75 2.75 0 0 1 17.25 22H6.75A2.75 2.75 0 0 1 4 19.25V4.75A2.75 2.75 0 0 1 6.75 2H13.33A0.4 0.4 0 0 1 13.35 2ZM15.6 7.55A1.15 1.15 0 0 1 14.45 6.4V2.95L19.05 7.55ZM15.75 12.15H8.25A0.75 0.75 0 0 0 8.25 13.65H15.75A0.75 0.75 0 0 0 15.75 12.15ZM15.75 16.15H8.25A0.75 0.75 0 0 0 8.25 17.65H15.75A0.75 0.75 0 0 0 15.75 16.15Z"
      fill={color}
    />
  );
}
