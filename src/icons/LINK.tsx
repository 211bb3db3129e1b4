/*
 * Strokes a white hexagon on a blue disc, its centre left unfilled.
 */
import { Circle, Path } from 'react-native-svg';

export function LINK() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#3B55A5" />
      <Path d="M12 5.7L17.46 8.85L17.46 15.15L12 18.3L6.54 15.15L6.54 8.85Z" stroke="white" strokeWidth={2.7} />
    </>
  );
}
