/*
 * Draws an open umbrella in one colour.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function Umbrella({ color }: GlyphProps) {
  // The subpaths are the canopy with three scallops below, the shaft with a hook to the right, and
  // the tip; the last two share the centre line x = 10.
  return (
    <Path
      d="M2.25 10.75A7.9 7.9 0 0 1 17.75 10.75A0.5 0.5 0 0 1 17 11.1A2.6 2.6 0 0 0 12.9 11.1A0.5 0.5 0 0 1 12.1 11.1A2.6 2.6 0 0 0 7.9 11.1A0.5 0.5 0 0 1 7.1 11.1A2.6 2.6 0 0 0 3 11.1A0.5 0.5 0 0 1 2.25 10.75ZM10.65 11V15.6A1.05 1.05 0 0 0 12.75 15.6A0.65 0.65 0 0 1 14.05 15.6A2.35 2.35 0 0 1 9.35 15.6V11A0.65 0.65 0 0 1 10.65 11ZM10.65 2.1V4A0.65 0.65 0 0 1 9.35 4V2.1A0.65 0.65 0 0 1 10.65 2.1Z"
      fill={color}
    />
  );
}
