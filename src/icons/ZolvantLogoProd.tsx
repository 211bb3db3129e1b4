import { Rect } from 'react-native-svg';

export function ZolvantLogoProd() {
  return <Rect width={80} height={22} fill="#5B616E" />;
}
