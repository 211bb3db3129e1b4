import { Rect } from 'react-native-svg';

export function STETH() {
  return <Rect width={84} height={84} fill="#5B616E" />;
}
