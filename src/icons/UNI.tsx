/*
 * Fills a 24 by 24 box with a fixed grey.
 */
import { Rect } from 'react-native-svg';

export function UNI() {
  return <Rect width={24} height={24} fill="#5B616E" />;
}
