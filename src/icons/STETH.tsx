/*
 * Draws a faceted diamond above a rounded bowl on a blue disc.
 */
import { Circle, Path } from 'react-native-svg';

export function STETH() {
  // White shapes go first; tinted facets then repaint parts of them, meeting at the middle line x
  // = 42.
  return (
    <>
      <Circle cx={42} cy={42} r={42} fill="#47A1F8" />
      <Path
        d="M24 38.5C20.5 43 18.7 47.3 18.7 52A23.3 23.3 0 0 0 65.3 52C65.3 47.3 63.5 43 60 38.5L42 49Z"
        fill="white"
      />
      <Path d="M42 49V75.3A23.3 23.3 0 0 0 65.3 52C65.3 47.3 63.5 43 60 38.5Z" fill="#A8D8FA" />
      <Path d="M42 9L58 33.5L42 43L26 33.5Z" fill="white" />
      <Path d="M42 9L58 33.5L42 43Z" fill="#A8D8FA" />
      <Path d="M26 33.5L42 26.5V43Z" fill="#A8D8FA" />
      <Path d="M58 33.5L42 26.5V43Z" fill="#5CB3F9" />
    </>
  );
}
