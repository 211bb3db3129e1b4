/*
 * Fills a 20 by 20 box with a fixed grey and takes no colour.
 */
import { Rect } from 'react-native-svg';

export function Star() {
  return <Rect width={20} height={20} fill="#5B616E" />;
}
