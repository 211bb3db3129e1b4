/*
 * Draws a red disc with a faceted outline in white strokes, whose inner edges meet at (12.2,
 * 11.7).
 */
import { Circle, Path } from 'react-native-svg';

export function TRX() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#EB0029" />
      <Path
        d="M5.8 6L16 7.9L18.9 10.8L11 19ZM5.8 6L12.2 11.7L18.9 10.8M16 7.9L12.2 11.7L11 19"
        stroke="white"
        strokeWidth={1.15}
        strokeLinejoin="round"
      />
    </>
  );
}
