/*
 * Draws two black curves on a white disc, each the other's mirror image at y = 12.
 */
import { Circle, Path } from 'react-native-svg';

export function XRP() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="white" />
      <Path
        d="M5.6 6.2L9.2 9.7A4 4 0 0 0 14.8 9.7L18.4 6.2M5.6 17.8L9.2 14.3A4 4 0 0 1 14.8 14.3L18.4 17.8"
        stroke="black"
        strokeWidth={2.1}
      />
    </>
  );
}
