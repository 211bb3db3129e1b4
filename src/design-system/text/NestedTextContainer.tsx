import type { ComponentProps } from 'react';
import { Text } from 'react-native';

/** Lets several pieces of text flow as one paragraph. */
export function NestedTextContainer(props: ComponentProps<typeof Text>) {
  return <Text allowFontScaling={false} {...props} />;
}
