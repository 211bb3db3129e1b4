/*
 * Draws the app's symbol with a vertical teal gradient as its fill.
 */
import { useId } from 'react';
import { Defs, LinearGradient, Stop } from 'react-native-svg';
import { ZolvantSymbol } from './ZolvantSymbol';

export function ZolvantLogo() {
  // A generated id keeps several logos on one page apart. The gradient is in the symbol's units,
  // from y = 3.5 to 38.5.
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
      <ZolvantSymbol fill={`url(#${gradient})`} />
    </>
  );
}
