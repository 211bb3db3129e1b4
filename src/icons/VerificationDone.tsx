/*
 * Draws a person in an open ring, with a tick in the gap at the upper right.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function VerificationDone({ color }: GlyphProps) {
  // Because of ||, an empty colour also falls back to yellow, which a default parameter would not
  // do.
  return (
    <Path
      d="M21.01 11.25A9.7 9.7 0 1 1 12.75 2.99A0.8 0.8 0 0 1 12.53 4.58A8.1 8.1 0 1 0 19.42 11.47A0.8 0.8 0 0 1 21.01 11.25ZM9 9.6A2.4 2.4 0 0 1 13.8 9.6A2.4 2.4 0 0 1 9 9.6ZM6.7 16.74A3.95 3.95 0 0 1 10.65 12.79H12.15A3.95 3.95 0 0 1 16.1 16.74V17.11A0.59 0.59 0 0 1 15.51 17.7H7.29A0.59 0.59 0 0 1 6.7 17.11ZM16.57 4.53L18.36 6.33 22 2.17A0.8 0.8 0 0 1 23.2 3.23L19 8.03A0.8 0.8 0 0 1 17.83 8.07L15.43 5.67A0.8 0.8 0 0 1 16.57 4.53Z"
      fill={color || '#FFCC00'}
    />
  );
}
