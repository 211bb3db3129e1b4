/*
 * Draws a tick with rounded ends, in turquoise unless a colour is given.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * A filled outline, not a stroke.
 */
export function Checkmark({ color = '#00CFBE' }: GlyphProps) {
  return (
    <Path
      d="M3.32 8.03L6.08 10.8 12.67 3.85A0.8 0.8 0 0 1 13.83 4.95L6.68 12.5A0.8 0.8 0 0 1 5.53 12.52L2.18 9.17A0.8 0.8 0 0 1 3.32 8.03Z"
      fill={color}
    />
  );
}
