/*
 * Draws a dark coin with a soft glow, a shaded rim and a white dollar sign between two curved
 * bands. Its two gradients are defined first and then used by id.
 */
import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

export function USDE() {
  // The glow is a unit circle that the transform stretches to an ellipse around (42, 8), so it is
  // lightest near the top.
  const glow = useId();
  // The rim fades from white at the top to near black at the bottom.
  const rim = useId();
  // Shapes with only a stroke, such as the rim, inherit fill "none" from this group; otherwise
  // they would cover what lies below.
  return (
    <G fill="none">
      <Defs>
        <RadialGradient
          id={glow}
          cx={0}
          cy={0}
          r={1}
          gradientUnits="userSpaceOnUse"
          gradientTransform="translate(42 8) scale(62.3343 88.5557)"
        >
          <Stop offset={0.03125} stopColor="#3A3A3A" />
          <Stop offset={1} stopColor="#1C1C1C" />
        </RadialGradient>
        <LinearGradient id={rim} x1={42} y1={0} x2={42} y2={84} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="white" />
          <Stop offset={1} stopColor="#111111" />
        </LinearGradient>
      </Defs>
      <Circle cx={42} cy={42} r={41.24} fill="#111111" stroke="#111111" strokeWidth={1.51924} />
      <Circle cx={42} cy={42} r={41.24} fill={`url(#${glow})`} fillOpacity={0.7} />
      <Circle cx={42} cy={42} r={41.23} stroke={`url(#${rim})`} strokeWidth={1.53847} />
      <Path
        d="M24.15 19.15A29 29 0 0 0 24.15 64.85L27.22 60.91A24 24 0 0 1 27.22 23.09ZM59.85 19.15A29 29 0 0 1 59.85 64.85L56.78 60.91A24 24 0 0 0 56.78 23.09Z"
        fill="white"
        fillRule="evenodd"
        clipRule="evenodd"
      />
      <Path
        d="M50.52 35.49C49.91 31.15 46.65 28.98 42 28.98C36.73 28.98 33.32 31.46 33.32 35.34C33.32 44.48 50.68 39.52 50.68 48.66C50.68 52.54 47.27 55.02 42 55.02C37.04 55.02 33.63 52.85 33.16 48.51M42 23.09L42 28.98M42 55.02L42 60.91"
        stroke="white"
        strokeWidth={5}
      />
    </G>
  );
}
