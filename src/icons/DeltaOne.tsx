import { Rect } from 'react-native-svg';

export function DeltaOne() {
  return <Rect width={16} height={16} fill="#5B616E" />;
}
