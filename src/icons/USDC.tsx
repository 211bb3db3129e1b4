/*
 * Draws a white dollar sign between two arcs on a blue disc.
 */
import { Circle, Path } from 'react-native-svg';

export function USDC() {
  // The arcs have radius 8.3 around the disc's centre and are open at top and bottom.
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#2775CA" />
      <Path
        d="M14.7 9.94C14.5 8.57 13.47 7.88 12 7.88C10.33 7.88 9.26 8.67 9.26 9.89C9.26 12.78 14.74 11.22 14.74 14.11C14.74 15.33 13.67 16.12 12 16.12C10.43 16.12 9.35 15.43 9.21 14.06M12 6.02L12 7.88M12 16.12L12 17.98"
        stroke="white"
        strokeWidth={1.6}
      />
      <Path d="M8.1 4.67A8.3 8.3 0 0 0 8.1 19.33M15.9 4.67A8.3 8.3 0 0 1 15.9 19.33" stroke="white" strokeWidth={1.6} />
    </>
  );
}
