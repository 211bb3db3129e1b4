/*
 * Draws a faceted diamond on a pale disc, with a W of four bars and five dots over it. Five
 * gradients colour the facets and dots, each found by an id made on render. The drawing lies in an
 * 84 by 84 space.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';

export function ETHW() {
  const upperLeft = useId();
  const upperRight = useId();
  const middleLeft = useId();
  const middleRight = useId();
  // Sets no gradientUnits, so its percentages follow the box of the shape being filled: one
  // gradient puts the same highlight, up and to the right, on all five dots.
  const dot = useId();
  // Each bar is laid flat and turned about its own middle to join two dots. From (26, 27) to (32,
  // 56) the length is √(6² + 29²) ≈ 29.61, the angle 78.31° and the middle (29, 41.5). Moving a
  // dot means recomputing its bars. Dots come last to cover the bar ends.
  return (
    <>
      <Defs>
        <LinearGradient id={upperLeft} x1={42} y1={9} x2={42} y2={44} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#B7CFE1" />
          <Stop offset={1} stopColor="#A795F2" />
        </LinearGradient>
        <LinearGradient id={upperRight} x1={42} y1={9} x2={42} y2={44} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#E1F0F3" />
          <Stop offset={1} stopColor="#B3DCF5" />
        </LinearGradient>
        <LinearGradient id={middleLeft} x1={42} y1={45} x2={20} y2={45} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#DEE1F9" />
          <Stop offset={1} stopColor="#D6CDFB" />
        </LinearGradient>
        <LinearGradient id={middleRight} x1={42} y1={45} x2={64} y2={45} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#EBF2F2" />
          <Stop offset={1} stopColor="#FBFCF7" />
        </LinearGradient>
        <RadialGradient id={dot} cx="65%" cy="30%" fx="65%" fy="30%" r="70%">
          <Stop offset={0} stopColor="#DADCF4" />
          <Stop offset={1} stopColor="#748ED6" />
        </RadialGradient>
      </Defs>
      <Circle cx={42} cy={42} r={42} fill="#EDF0FF" />
      <Path d="M42 9L64 44L42 57L20 44Z" fill={`url(#${upperLeft})`} />
      <Path d="M42 9L64 44L42 34Z" fill={`url(#${upperRight})`} />
      <Path d="M20 44L42 34L64 44L42 57Z" fill={`url(#${middleLeft})`} />
      <Path d="M42 34L64 44L42 57Z" fill={`url(#${middleRight})`} />
      <Path d="M20 49L42 62L64 49L42 76Z" fill="#6E89D3" />
      <Path d="M42 62L64 49L42 76Z" fill="#C6C8FA" />
      <Rect x={14.19} y={40.3} width={29.61} height={2.4} fill="#B0B4E9" transform="rotate(78.31 29 41.5)" />
      <Rect x={25.82} y={44.8} width={22.36} height={2.4} fill="#B0B4E9" transform="rotate(-63.43 37 46)" />
      <Rect x={35.82} y={44.8} width={22.36} height={2.4} fill="#B0B4E9" transform="rotate(63.43 47 46)" />
      <Rect x={40.19} y={40.3} width={29.61} height={2.4} fill="#B0B4E9" transform="rotate(-78.31 55 41.5)" />
      <Circle cx={26} cy={27} r={4.6} fill={`url(#${dot})`} />
      <Circle cx={58} cy={27} r={4.6} fill={`url(#${dot})`} />
      <Circle cx={32} cy={56} r={4.6} fill={`url(#${dot})`} />
      <Circle cx={52} cy={56} r={4.6} fill={`url(#${dot})`} />
      <Circle cx={42} cy={36} r={4.6} fill={`url(#${dot})`} />
    </>
  );
}
