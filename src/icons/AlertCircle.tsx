/*
 * Draws a filled disc with an exclamation mark cut out.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * Bar and dot run against the disc's direction, so they stay empty.
 */
export function AlertCircle({ color }: GlyphProps) {
  return (
    <Path
      d="M12 2A10 10 0 0 1 22 12A10 10 0 1 1 12 2ZM12.95 12.94V7.17A0.95 0.95 0 0 0 11.05 7.17V12.94A0.95 0.95 0 0 0 12.95 12.94ZM12 15.34A1.18 1.18 0 1 0 13.18 16.51A1.18 1.18 0 0 0 12 15.34Z"
      fill={color}
    />
  );
}
