import { Dimensions, PixelRatio } from 'react-native';

// Read once: turning the phone or resizing the window must not change the size of text
const windowWidth = Dimensions.get('window').width;

/** Takes a nominal font size and gives the size for this screen, in whole px. */
export function normalizeFontSize(size: number): number {
  const scaled = (size * windowWidth) / (windowWidth + 25);
  return Math.round(PixelRatio.roundToNearestPixel(scaled));
}
