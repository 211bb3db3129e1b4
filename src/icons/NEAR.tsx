/*
 * Strokes an N on a white disc in one line with rounded corners.
 */
import { Circle, Path } from 'react-native-svg';

export function NEAR() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="white" />
      <Path d="M7.4 17V7L16.6 17V7" stroke="black" strokeWidth={2.3} strokeLinecap="round" strokeLinejoin="round" />
    </>
  );
}
