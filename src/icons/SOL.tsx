/*
 * Draws three slanted bars on a black disc, the middle one leaning the other way.
 */
import { useId } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';

export function SOL() {
  const bars = useId();
  // The bars form a single path, and the gradient runs across it in drawing units from lower left
  // to upper right, so the colours continue from bar to bar. Each bar is 2.6 high with gaps of
  // 1.6.
  return (
    <>
      <Defs>
        <LinearGradient id={bars} x1={6.5} y1={18.5} x2={17.5} y2={5.5} gradientUnits="userSpaceOnUse">
          <Stop offset={0.08} stopColor="#9945FF" />
          <Stop offset={0.3} stopColor="#8752F3" />
          <Stop offset={0.5} stopColor="#5497D5" />
          <Stop offset={0.6} stopColor="#43B4CA" />
          <Stop offset={0.72} stopColor="#28E0B9" />
          <Stop offset={0.97} stopColor="#19FB9B" />
        </LinearGradient>
      </Defs>
      <Circle cx={12} cy={12} r={12} fill="#000" />
      <Path
        d="M7.86 6.75Q8.1 6.5 8.45 6.5L18.05 6.5Q18.4 6.5 18.16 6.75L16.14 8.85Q15.9 9.1 15.55 9.1L5.95 9.1Q5.6 9.1 5.84 8.85ZM5.84 10.95Q5.6 10.7 5.95 10.7L15.55 10.7Q15.9 10.7 16.14 10.95L18.16 13.05Q18.4 13.3 18.05 13.3L8.45 13.3Q8.1 13.3 7.86 13.05ZM7.86 15.15Q8.1 14.9 8.45 14.9L18.05 14.9Q18.4 14.9 18.16 15.15L16.14 17.25Q15.9 17.5 15.55 17.5L5.95 17.5Q5.6 17.5 5.84 17.25Z"
        fill={`url(#${bars})`}
      />
    </>
  );
}
