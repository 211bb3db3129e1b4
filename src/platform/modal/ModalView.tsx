import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

/** Something that opened above the rest and has to be handled first. It ignores presses while paused. */
export function ModalView({ isPaused, children, ...props }: ComponentProps<typeof View> & { isPaused: boolean }) {
  return (
    <View role="dialog" {...props}>
      {children}
      {isPaused && <View style={StyleSheet.absoluteFill} />}
    </View>
  );
}
