import { Rect } from 'react-native-svg';

export function ZolvantLogoWithName() {
  return <Rect width={758} height={225} fill="#5B616E" />;
}
