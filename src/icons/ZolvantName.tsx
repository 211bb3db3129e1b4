/*
 * Draws the name letter by letter in white, the first as a filled outline and the others as
 * strokes.
 */
import { Path } from 'react-native-svg';

/** The app's name in the lettering of its logos, sized to stand beside a symbol of half its size. */
export function ZolvantName() {
  // Strokes are 1.96 thick and reach 0.98 past their path, so round letters end at 15.62 to stand
  // on the baseline of 16.6. A new thickness means moving these points. The v needs its bevel
  // join: a mitred tip would reach down to about y = 18.97.
  return (
    <>
      <Path
        d="M25.5 5.4L33.79 5.4L33.79 6.97L28.58 14.64L33.79 14.64L33.79 16.6L25.5 16.6L25.5 15.03L30.71 7.36L25.5 7.36Z"
        fill="white"
      />
      <Path
        d="M35.78 12.57A3.06 3.06 0 1 1 41.89 12.57A3.06 3.06 0 1 1 35.78 12.57Z"
        stroke="white"
        strokeWidth={1.96}
      />
      <Path d="M45.18 5.06L45.18 16.6" stroke="white" strokeWidth={1.96} />
      <Path d="M47.79 8.54L50.7 16.21L53.61 8.54" stroke="white" strokeWidth={1.96} strokeLinejoin="bevel" />
      <Path
        d="M56 12.57A3.06 3.06 0 1 1 62.1 12.57A3.06 3.06 0 1 1 56 12.57ZM62.1 8.54L62.1 16.6"
        stroke="white"
        strokeWidth={1.96}
      />
      <Path
        d="M65.51 8.54L65.51 16.6M65.51 12.46A2.55 2.55 0 0 1 70.61 12.46L70.61 16.6"
        stroke="white"
        strokeWidth={1.96}
      />
      <Path
        d="M74.39 6.07L74.39 13.91A1.68 1.68 0 0 0 76.07 15.62L77.41 15.62M72.6 9.52L77.41 9.52"
        stroke="white"
        strokeWidth={1.96}
      />
    </>
  );
}
