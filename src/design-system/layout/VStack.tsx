import { View } from 'react-native';
import { theme } from '../theme/theme';
import type { StackProps } from './HStack';

/** A column. Its children are as wide as the column unless a caller says otherwise. */
export function VStack({ alignItems, justifyContent, flexGrow, flexBasis, space, style, ...props }: StackProps) {
  return (
    <View
      {...props}
      style={[
        {
          flexDirection: 'column',
          alignItems,
          justifyContent,
          flexGrow,
          flexBasis,
          gap: space && theme.space(space),
        },
        style,
      ]}
    />
  );
}
