/*
 * Draws a white D with a bar through its stem on a gold disc.
 */
import { Circle, Path } from 'react-native-svg';

export function DOGE() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#C2A633" />
      <Path d="M8.9 6.7H12.1A5.3 5.3 0 0 1 12.1 17.3H8.9ZM6.3 12H12.6" stroke="white" strokeWidth={2.4} />
    </>
  );
}
