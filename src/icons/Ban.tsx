/*
 * Draws an octagon with rounded corners and a cross in it, in light grey by default.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Octagon and cross share one stroked path; without the transparent fill, the octagon would be
 * solid.
 */
export function Ban({ color = '#CCCFD1' }: GlyphProps) {
  return (
    <Path
      d="M17.76 12.8A1 1 0 0 1 17.47 13.51L13.51 17.47A1 1 0 0 1 12.8 17.76H7.2A1 1 0 0 1 6.49 17.47L2.53 13.51A1 1 0 0 1 2.24 12.8V7.2A1 1 0 0 1 2.53 6.49L6.49 2.53A1 1 0 0 1 7.2 2.24H12.8A1 1 0 0 1 13.51 2.53L17.47 6.49A1 1 0 0 1 17.76 7.2ZM7.4 7.4L12.6 12.6M12.6 7.4L7.4 12.6"
      stroke={color}
      strokeWidth={1.25}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="transparent"
    />
  );
}
