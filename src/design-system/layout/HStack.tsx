import type { ComponentProps } from 'react';
import { View, type ViewStyle } from 'react-native';
import { sharedStyle } from '../theme/sharedStyle';
import { theme } from '../theme/theme';

export type StackProps = ComponentProps<typeof View> &
  Pick<ViewStyle, 'alignItems' | 'justifyContent' | 'flexGrow' | 'flexBasis'> & {
    /** Gap between the children in spacing units of 8 px */
    space?: number;
  };

/** A row. Its children are centred vertically by default. */
export function HStack({ alignItems, justifyContent, flexGrow, flexBasis, space, style, ...props }: StackProps) {
  return (
    <View
      {...props}
      style={[
        sharedStyle({
          flexDirection: 'row',
          alignItems: alignItems || 'center',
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
