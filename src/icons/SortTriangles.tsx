/*
 * Draws an upward triangle above a downward one in a 6 by 12 box, both in the same colour.
 */
import { G, Path, Svg } from 'react-native-svg';

/** The two triangles of the sort icons, each with its own opacity. */
export function SortTriangles({ color, up, down }: { color?: string; up: number; down: number }) {
  // The lower path is the upper one mirrored at y = 6 (1.24 becomes 10.76, 5.2 becomes 6.8), with
  // the arc sweep flags flipped to match. Change both paths together.
  return (
    <Svg width={6} height={12} viewBox="0 0 6 12" fill="none">
      <G opacity={up}>
        <Path
          d="M2.58 1.24A0.5 0.5 0 0 1 3.42 1.24L5.5 4.43A0.5 0.5 0 0 1 5.08 5.2H0.92A0.5 0.5 0 0 1 0.5 4.43Z"
          fill={color}
        />
      </G>
      <G opacity={down}>
        <Path
          d="M2.58 10.76A0.5 0.5 0 0 0 3.42 10.76L5.5 7.57A0.5 0.5 0 0 0 5.08 6.8H0.92A0.5 0.5 0 0 0 0.5 7.57Z"
          fill={color}
        />
      </G>
    </Svg>
  );
}
