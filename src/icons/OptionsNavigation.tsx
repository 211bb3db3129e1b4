import { Rect } from 'react-native-svg';

export function OptionsNavigation() {
  return <Rect width={22} height={22} fill="#5B616E" />;
}
