/*
 * Describes a view that animates one style property over `durationMs` milliseconds.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export type TransitionViewProps = {
  property: 'transform' | 'opacity';
  durationMs: number;
  style: StyleProp<ViewStyle>;
};
