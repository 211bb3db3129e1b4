/*
 * Draws a white triangle in three layers: a faint outline, a solid lower left corner and a bright
 * right edge. Each layer has its own gradient, given in the icon's coordinates.
 */
import { useId } from 'react';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function DeltaOne() {
  // Three ids per instance, so that neither the layers nor several icons on a page mix up their
  // gradients.
  const outline = useId();
  const corner = useId();
  const edge = useId();
  // Opacities multiply: the outline starts at 0.3 * 0.4 = 0.12 at the lower left and reaches 0.4.
  // The right edge comes last, to cover the outline there.
  return (
    <>
      <Defs>
        <LinearGradient id={outline} x1={2} y1={14} x2={12} y2={4} gradientUnits="userSpaceOnUse">
          <Stop offset={0.174424} stopColor="white" stopOpacity={0.3} />
          <Stop offset={0.473199} stopColor="white" />
        </LinearGradient>
        <LinearGradient id={corner} x1={4} y1={14} x2={4} y2={9.5} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#A3A6A6" />
          <Stop offset={1} stopColor="#fff" />
        </LinearGradient>
        <LinearGradient id={edge} x1={14.5} y1={8} x2={8} y2={8} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#fff" />
          <Stop offset={1} stopColor="#fff" stopOpacity={0.8} />
        </LinearGradient>
      </Defs>
      <Path
        d="M7.4 2.64Q8 1.6 8.6 2.64L14.3 12.56Q14.9 13.6 13.7 13.6L2.3 13.6Q1.1 13.6 1.7 12.56Z"
        stroke={`url(#${outline})`}
        strokeOpacity={0.4}
        strokeWidth={1.33333}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M4.6 8.4L7.5 13.6L1.7 13.6Z"
        fill="#fff"
        stroke={`url(#${corner})`}
        strokeWidth={1.33333}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M8 2.4L14.4 13.6"
        stroke={`url(#${edge})`}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  );
}
