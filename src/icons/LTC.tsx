/*
 * Strokes a white L on a grey disc, with a thinner slanted bar across it.
 */
import { Circle, Path } from 'react-native-svg';

export function LTC() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#BEBEBE" />
      <Path d="M12.9 4.9L9.9 16.9H17.4" stroke="white" strokeWidth={2.7} />
      <Path d="M7.3 13.9L15 10.9" stroke="white" strokeWidth={1.8} />
    </>
  );
}
