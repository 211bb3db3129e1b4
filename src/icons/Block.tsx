/*
 * Draws a cube seen from a corner, with its left face filled and the other faces outlined.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The three inner edges meet at (10, 10.2). Moving that point means moving the corner of the
 * filled face as well.
 */
export function Block({ color }: GlyphProps) {
  return (
    <>
      <Path
        d="M2.9 6.62A0.3 0.3 0 0 1 3.35 6.36L9.85 10.11A0.3 0.3 0 0 1 10 10.37V17.58A0.3 0.3 0 0 1 9.55 17.84L3.05 14.09A0.3 0.3 0 0 1 2.9 13.83Z"
        fill={color}
      />
      <Path
        d="M9.55 2.26A0.9 0.9 0 0 1 10.45 2.26L16.65 5.84A0.9 0.9 0 0 1 17.1 6.62V13.38A0.9 0.9 0 0 1 16.65 14.16L10.45 17.74A0.9 0.9 0 0 1 9.55 17.74L3.35 14.16A0.9 0.9 0 0 1 2.9 13.38V6.62A0.9 0.9 0 0 1 3.35 5.84ZM3.2 6.3L10 10.2 16.8 6.3M10 10.2V17.7"
        stroke={color}
        strokeWidth={1.25}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="transparent"
      />
    </>
  );
}
