/*
 * Draws the symbol at half size with the word "Test" in place of the app's name.
 */
import { G, Path } from 'react-native-svg';
import { ZolvantSymbol } from './ZolvantSymbol';

export function ZolvantLogoTest() {
  // The letters keep the metrics of ZolvantName: strokes of 1.96, a start at x = 25.5 and a
  // baseline at 16.6. The T's bar, centred at 6.38, thus begins at y = 5.4 like the Z there.
  return (
    <>
      <G transform="translate(0 0.5) scale(0.5)">
        <ZolvantSymbol fill="#00CFBE" />
      </G>
      <Path d="M25.5 6.38L33.79 6.38M29.64 6.38L29.64 16.6" stroke="white" strokeWidth={1.96} />
      <Path d="M34.66 12.57L40.76 12.57A3.05 3.05 0 1 0 39.72 14.86" stroke="white" strokeWidth={1.96} />
      <Path
        d="M48.35 10.66C48.01 9.77 47 9.52 45.88 9.52C44.65 9.52 43.76 10.1 43.76 10.94C43.76 12.9 48.24 12.12 48.24 14.19C48.24 15.14 47.23 15.62 45.88 15.62C44.65 15.62 43.64 15.26 43.31 14.25"
        stroke="white"
        strokeWidth={1.96}
      />
      <Path
        d="M51.48 6.07L51.48 13.91A1.68 1.68 0 0 0 53.16 15.62L54.51 15.62M49.69 9.52L54.51 9.52"
        stroke="white"
        strokeWidth={1.96}
      />
    </>
  );
}
