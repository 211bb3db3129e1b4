/*
 * Draws the large logo, a blue symbol beside the app's name.
 */
import { G } from 'react-native-svg';
import { ZolvantName } from './ZolvantName';
import { ZolvantSymbol } from './ZolvantSymbol';

export function ZolvantLogoWithName() {
  // The symbol's 42 units become 225, the box's full height; the name then starts at x = 262.
  return (
    <>
      <G transform="scale(5.357)">
        <ZolvantSymbol fill="#0052FF" />
      </G>
      <G transform="translate(20.7 8.4) scale(9.463)">
        <ZolvantName />
      </G>
    </>
  );
}
