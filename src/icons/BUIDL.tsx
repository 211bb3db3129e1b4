/*
 * Draws a line of white letters and a small circled R across a black disc, on a grid of 84 units
 * rather than the 24 of other coin icons.
 */
import { useId } from 'react';
import { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

export function BUIDL() {
  // Unique per instance, as the clip path is found by its id.
  const band = useId();
  // The band ends at y = 47.29, so letters moved or enlarged beyond it are cut off.
  return (
    <>
      <Defs>
        <ClipPath id={band}>
          <Rect x={6} y={37} width={72} height={10.2857} />
        </ClipPath>
      </Defs>
      <Circle cx={42} cy={42} r={42} fill="black" />
      <G clipPath={`url(#${band})`}>
        <Path
          d="M10 38.75H18.35A1.7 1.7 0 0 1 18.35 42.15H10M18.35 42.15H18.75A1.7 1.7 0 0 1 18.75 45.55H10M11.15 37.6V46.7M25.05 37.6V43.15A2.4 2.4 0 0 0 27.45 45.55H31.95A2.4 2.4 0 0 0 34.35 43.15V37.6M38.95 37.6V46.7M42.4 38.75H49.45A3.4 3.4 0 0 1 49.45 45.55H42.4M43.55 37.6V46.7M57.45 37.6V45.55H66.9"
          stroke="white"
          strokeWidth={2.3}
        />
        <Circle cx={71} cy={39.8} r={1.9} stroke="white" strokeWidth={0.5} />
        <Path
          d="M70.4 40.9V38.7H71.1A.6 .6 0 0 1 71.1 39.9H70.4M71.1 39.9L71.7 40.9"
          stroke="white"
          strokeWidth={0.4}
        />
      </G>
    </>
  );
}
