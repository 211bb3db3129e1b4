/*
 * Strokes two wavy eight-lobed loops and a ring in white on a gold disc.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function Paxg() {
  const disc = useId();
  // The second loop is the first turned by 22.5°, so its lobes fall between the others: one lobe's
  // control point is (75, 42), the next loop's (72.49, 54.63), both 33 from the centre. Curves
  // join halfway between control points, which keeps the line smooth. The first gold holds until
  // 0.153447 × 84 ≈ 12.9.
  return (
    <>
      <Defs>
        <LinearGradient id={disc} x1={0} y1={42} x2={84} y2={42} gradientUnits="userSpaceOnUse">
          <Stop offset={0.153447} stopColor="#CCA727" />
          <Stop offset={0.470798} stopColor="#E5CB22" />
          <Stop offset={1} stopColor="#EFE812" />
        </LinearGradient>
      </Defs>
      <Circle cx={42} cy={42} r={42} fill={`url(#${disc})`} />
      <Path
        d="M66.35 38.75Q75 42 66.35 45.25Q57.71 48.51 61.52 56.92Q65.33 65.33 56.92 61.52Q48.51 57.71 45.25 66.35Q42 75 38.75 66.35Q35.49 57.71 27.08 61.52Q18.67 65.33 22.48 56.92Q26.29 48.51 17.65 45.25Q9 42 17.65 38.75Q26.29 35.49 22.48 27.08Q18.67 18.67 27.08 22.48Q35.49 26.29 38.75 17.65Q42 9 45.25 17.65Q48.51 26.29 56.92 22.48Q65.33 18.67 61.52 27.08Q57.71 35.49 66.35 38.75ZM65.74 48.31Q72.49 54.63 63.25 54.32Q54.02 54.02 54.32 63.25Q54.63 72.49 48.31 65.74Q42 59 35.69 65.74Q29.37 72.49 29.68 63.25Q29.98 54.02 20.75 54.32Q11.51 54.63 18.26 48.31Q25 42 18.26 35.69Q11.51 29.37 20.75 29.68Q29.98 29.98 29.68 20.75Q29.37 11.51 35.69 18.26Q42 25 48.31 18.26Q54.63 11.51 54.32 20.75Q54.02 29.98 63.25 29.68Q72.49 29.37 65.74 35.69Q59 42 65.74 48.31Z"
        stroke="white"
        strokeWidth={2.6}
      />
      <Circle cx={42} cy={42} r={12} stroke="white" strokeWidth={4.5} />
    </>
  );
}
