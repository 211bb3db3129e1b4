/*
 * Draws an "i" inside a ring 1.15 wide; the reversed inner circle empties the middle, where the
 * "i" still fills.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function InformationCircleOutlined({ color }: GlyphProps) {
  return (
    <Path
      d="M1.13 8A6.88 6.88 0 0 1 14.88 8A6.88 6.88 0 0 1 1.13 8ZM2.28 8A5.73 5.73 0 0 0 13.73 8A5.73 5.73 0 0 0 2.28 8ZM8.63 11.04V7.41A0.63 0.63 0 0 0 7.38 7.41V11.04A0.63 0.63 0 0 0 8.63 11.04ZM7.22 5.16A0.78 0.78 0 0 0 8.78 5.16A0.78 0.78 0 0 0 7.22 5.16Z"
      fill={color}
    />
  );
}
