import { View } from 'react-native';
import { sharedStyle } from '../theme/sharedStyle';
import { theme } from '../theme/theme';

/** Empty height, in spacing units of 8 px. */
export function Spacer({ size = 10 }: { size?: number }) {
  return <View style={sharedStyle({ height: theme.space(size) })} />;
}
