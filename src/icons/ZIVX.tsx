/*
 * Draws two slanted teal bars on a near black disc.
 */
import { Circle, Path } from 'react-native-svg';

export function ZIVX() {
  // Both bars lean by about 0.38 units per unit of height, so their facing edges stay parallel.
  return (
    <>
      <Circle cx={42} cy={42} r={42} fill="#0A0B0D" />
      <Path
        d="M36.29 18.87Q37 17 39 17L50 17Q52 17 51.29 18.87L33.71 65.13Q33 67 31 67L20 67Q18 67 18.71 65.13Z"
        fill="#00CFBE"
      />
      <Path
        d="M54.79 32.87Q55.5 31 57.5 31L65 31Q67 31 66.29 32.87L56.71 58.13Q56 60 54 60L46.5 60Q44.5 60 45.21 58.13Z"
        fill="#01A195"
      />
    </>
  );
}
