/*
 * Draws a dollar sign on a green oval coin.
 */
import { Ellipse, Path } from 'react-native-svg';

export function OptionUSD() {
  // The smaller green ellipse over the white one leaves a rim 1.2 wide at the sides.
  return (
    <>
      <Ellipse cx={7} cy={6} rx={7} ry={6} fill="white" />
      <Ellipse cx={7} cy={6} rx={5.8} ry={4.9} fill="#467C00" />
      <Path
        d="M8.65 4.74C8.53 3.9 7.9 3.48 7 3.48C5.98 3.48 5.32 3.96 5.32 4.71C5.32 6.48 8.68 5.52 8.68 7.29C8.68 8.04 8.02 8.52 7 8.52C6.04 8.52 5.38 8.1 5.29 7.26M7 2.34L7 3.48M7 8.52L7 9.66"
        stroke="white"
        strokeWidth={1.1}
      />
    </>
  );
}
