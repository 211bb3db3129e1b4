/*
 * Draws three white strokes on a disc whose colour runs from purple at the top to orange at the
 * bottom.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function ALGO() {
  // Unique per instance, so that several icons on one page don't refer to each other's gradient.
  const disc = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={disc} x1={12} y1={0} x2={12} y2={24} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#A8206C" />
          <Stop offset={1} stopColor="#F37E33" />
        </LinearGradient>
      </Defs>
      <Circle cx={12} cy={12} r={12} fill={`url(#${disc})`} />
      <Path d="M6.4 17.8L13 6.4L16.2 17.8" stroke="white" strokeWidth={2.1} strokeLinejoin="bevel" />
      <Path d="M11.2 17.8L14.4 12.2" stroke="white" strokeWidth={2.1} />
    </>
  );
}
