import { Rect } from 'react-native-svg';

export function OptionUSD() {
  return <Rect width={14} height={12} fill="#5B616E" />;
}
