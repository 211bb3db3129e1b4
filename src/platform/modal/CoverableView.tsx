import type { ComponentProps } from 'react';
import { View } from 'react-native';

export type CoverableViewProps = ComponentProps<typeof View> & { isCovered: boolean };

/** What can lie below something that has to be dealt with first. Meanwhile nobody reaches it. */
export function CoverableView({ isCovered, ...props }: CoverableViewProps) {
  return <View aria-hidden={isCovered} {...props} />;
}
