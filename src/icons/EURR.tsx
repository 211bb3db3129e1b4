/*
 * Draws a euro-like sign in white strokes on a disc with a gradient from left to right.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function EURR() {
  const disc = useId();
  // The two arcs mirror each other about y = 42 and meet at (26, 42); the bars sit 4.4 above and
  // below.
  return (
    <>
      <Defs>
        <LinearGradient id={disc} x1={0} y1={42} x2={84} y2={42} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#879DF6" />
          <Stop offset={1} stopColor="#B09AF8" />
        </LinearGradient>
      </Defs>
      <Circle cx={42} cy={42} r={42} fill={`url(#${disc})`} />
      <Path
        d="M60 27.2A20 20 0 0 0 26 42M60 56.8A20 20 0 0 1 26 42"
        stroke="white"
        strokeWidth={6.6}
        strokeLinecap="round"
      />
      <Path d="M19 37.6H46M19 46.4H46" stroke="white" strokeWidth={4.6} strokeLinecap="round" />
    </>
  );
}
