/*
 * Draws a white dollar sign on a green disc.
 */
import { Circle, Path } from 'react-native-svg';

export function USD() {
  // The vertical bars stop where the curve begins, at y = 6.64 and 17.36, and don't cross it.
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#467C00" />
      <Path
        d="M15.51 9.32C15.25 7.54 13.91 6.64 12 6.64C9.83 6.64 8.44 7.67 8.44 9.26C8.44 13.01 15.56 10.99 15.56 14.74C15.56 16.33 14.17 17.36 12 17.36C9.96 17.36 8.55 16.46 8.37 14.68M12 4.23L12 6.64M12 17.36L12 19.77"
        stroke="white"
        strokeWidth={2}
      />
    </>
  );
}
