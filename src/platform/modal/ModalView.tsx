import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

export type ModalViewProps = ComponentProps<typeof View> & {
  /** Takes no presses for now */
  isPaused: boolean;
};

/** Something that opened above the rest, and that the user has to deal with first. */
export function ModalView({ isPaused, children, ...props }: ModalViewProps) {
  return (
    <View role="dialog" {...props}>
      {children}
      {isPaused && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}
