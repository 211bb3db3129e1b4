/*
 * Draws a white gem shape with a T cut out of it on a teal disc that has a gradient sheen.
 */
import { useId } from 'react';
import { Circle, Defs, Ellipse, LinearGradient, Path, Stop } from 'react-native-svg';

export function USDT() {
  // The gradient starts half transparent at the left, so a solid disc is drawn beneath it to keep
  // the background from showing through.
  const shine = useId();
  // With the even-odd rule, the inner subpath becomes a hole in the gem, and the T shows the
  // disc's colour. The thin ellipse is then drawn over it.
  return (
    <>
      <Defs>
        <LinearGradient id={shine} x1={0} y1={13.5} x2={24} y2={10.5} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#92DBD1" stopOpacity={0.5} />
          <Stop offset={1} stopColor="#009393" />
        </LinearGradient>
      </Defs>
      <Circle cx={12} cy={12} r={12} fill="#009393" />
      <Circle cx={12} cy={12} r={12} fill={`url(#${shine})`} />
      <Path
        d="M6.73 6.02Q7 5.6 7.5 5.6L16.5 5.6Q17 5.6 17.27 6.02L20.13 10.58Q20.4 11 20.05 11.36L12.35 19.24Q12 19.6 11.65 19.24L3.95 11.36Q3.6 11 3.87 10.58ZM7.9 7.2V9.2H10.9V10.1C8.4 10.2 6.6 10.7 6.6 11.3C6.6 11.9 8.4 12.4 10.9 12.5V16.6H13.1V12.5C15.6 12.4 17.4 11.9 17.4 11.3C17.4 10.7 15.6 10.2 13.1 10.1V9.2H16.1V7.2Z"
        fill="white"
        fillRule="evenodd"
      />
      <Ellipse cx={12} cy={11.25} rx={4.5} ry={0.6} stroke="white" strokeWidth={0.45} />
    </>
  );
}
