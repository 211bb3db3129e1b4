import { useId } from 'react';
import { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function ZolvantLogo() {
  const gradient = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={gradient} x1={21} y1={3.5} x2={21} y2={38.5} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor="#75FFF4" />
          <Stop offset={0.5104} stopColor="#00CFBE" />
          <Stop offset={0.9583} stopColor="#01AFA0" />
        </LinearGradient>
      </Defs>
      <Path
        d="M3.01 4.24Q2.5 3.5 3.4 3.5L38.6 3.5Q39.5 3.5 39.5 4.4L39.5 11.3Q39.5 12.2 38.8 12.76L26.99 22.21Q26.57 22.54 26.11 22.26L18.61 17.57Q18.15 17.28 18.57 16.94L24.22 12.43Q24.5 12.2 24.14 12.2L9.13 12.2Q8.5 12.2 8.14 11.68ZM38.99 37.76Q39.5 38.5 38.6 38.5L3.4 38.5Q2.5 38.5 2.5 37.6L2.5 30.7Q2.5 29.8 3.2 29.24L15.01 19.79Q15.43 19.46 15.89 19.74L23.39 24.43Q23.85 24.72 23.43 25.06L17.78 29.57Q17.5 29.8 17.86 29.8L32.87 29.8Q33.5 29.8 33.86 30.32Z"
        fill={`url(#${gradient})`}
      />
    </>
  );
}
