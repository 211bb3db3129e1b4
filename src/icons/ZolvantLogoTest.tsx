import { Rect } from 'react-native-svg';

export function ZolvantLogoTest() {
  return <Rect width={60} height={22} fill="#5B616E" />;
}
