/*
 * Draws a red disc with two shapes cut out by the even-odd rule.
 */
import { Circle, Path } from 'react-native-svg';

/**
 * The white circle shows through the holes; its radius of 11 keeps it hidden behind the red rim of
 * 12.
 */
export function AVAX() {
  return (
    <>
      <Circle cx={12} cy={12} r={11} fill="white" />
      <Path
        d="M0 12A12 12 0 1 1 24 12A12 12 0 1 1 0 12ZM11.5 5.64Q12.1 4.6 12.69 5.64L14.61 9.03Q15.1 9.9 14.61 10.77L11.19 16.76Q10.6 17.8 9.4 17.8L5.9 17.8Q4.5 17.8 5.2 16.59ZM15.5 12.94Q16.1 11.9 16.7 12.94L18.9 16.76Q19.5 17.8 18.3 17.8L13.9 17.8Q12.7 17.8 13.3 16.76Z"
        fill="#E84142"
        fillRule="evenodd"
      />
    </>
  );
}
