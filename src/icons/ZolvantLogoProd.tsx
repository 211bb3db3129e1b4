/*
 * Draws the symbol at half size with the app's name to its right.
 */
import { G } from 'react-native-svg';
import { ZolvantName } from './ZolvantName';
import { ZolvantSymbol } from './ZolvantSymbol';

export function ZolvantLogoProd() {
  // The scale applies before the shift, so a 42 unit symbol takes up y = 0.5 to 21.5 of the 22.
  return (
    <>
      <G transform="translate(0 0.5) scale(0.5)">
        <ZolvantSymbol fill="#00CFBE" />
      </G>
      <ZolvantName />
    </>
  );
}
