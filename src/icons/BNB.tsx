/*
 * Draws two white chevrons, pointing up and down, and three white diamonds between them on a
 * yellow disc.
 */
import { Circle, Path } from 'react-native-svg';

export function BNB() {
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#F0B90B" />
      <Path d="M7.9 10.1L12 6L16.1 10.1M7.9 13.9L12 18L16.1 13.9" stroke="white" strokeWidth={2.3} />
      <Path
        d="M12 10L14 12L12 14L10 12ZM5.9 10.37L7.53 12L5.9 13.63L4.27 12ZM18.1 10.37L19.73 12L18.1 13.63L16.47 12Z"
        fill="white"
      />
    </>
  );
}
