/*
 * Draws a two-coloured Y on a dark blue disc.
 */
import { Circle, Path } from 'react-native-svg';

export function USYC() {
  // The white stroke comes last because it overlaps the end of the grey one.
  return (
    <>
      <Circle cx={42} cy={42} r={42} fill="#002855" />
      <Path d="M21 25H32L47.5 51L41.5 61Z" fill="#B3BFCC" />
      <Path d="M53 25H64L42.5 65.5C40.5 69 38 70.5 34 70.5H27.5V62H32C33.4 62 34.2 61.5 34.9 60.2Z" fill="white" />
    </>
  );
}
