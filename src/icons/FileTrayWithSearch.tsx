/*
 * Paints a 50 by 47 rectangle in one fixed grey.
 */
import { Rect } from 'react-native-svg';

export function FileTrayWithSearch() {
  return <Rect width={50} height={47} fill="#5B616E" />;
}
