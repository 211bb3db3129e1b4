/*
 * Strokes two purple hexagons on a white disc; they share one corner, at the centre (12, 12).
 */
import { Circle, Path } from 'react-native-svg';

export function MATIC() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="white" />
      <Path
        d="M8.65 10.07L12 12L12 15.87L8.65 17.8L5.3 15.87L5.3 12ZM15.35 6.2L18.7 8.13L18.7 12L15.35 13.93L12 12L12 8.13Z"
        stroke="#8247E5"
        strokeWidth={1.8}
      />
    </>
  );
}
