import { Rect } from 'react-native-svg';

export function ZolvantLogo() {
  return <Rect width={42} height={42} fill="#5B616E" />;
}
