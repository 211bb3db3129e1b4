import { View } from 'react-native';
import { sharedStyle } from '../theme/sharedStyle';
import { theme } from '../theme/theme';
import type { StackProps } from './HStack';

/** A column. Its children are as wide as the column by default. */
export function VStack({ alignItems, justifyContent, flexGrow, flexBasis, space, style, ...props }: StackProps) {
  return (
    <View
      {...props}
      style={[
        sharedStyle({
          flexDirection: 'column',
          alignItems,
          justifyContent,
          flexGrow,
          flexBasis,
          gap: space && theme.space(space),
        }),
        style,
      ]}
    />
  );
}
