import Animated, { cubicBezier } from 'react-native-reanimated';
import type { TransitionViewProps } from './TransitionView.types';

const timing = cubicBezier(1, 0, 0, 1);

/** A view in which one property moves to its new value, slowly at both ends, without work for the app's own thread. */
export const TransitionView = ({ property, durationMs, style }: TransitionViewProps) => (
  <Animated.View
    style={[style, { transitionProperty: property, transitionDuration: durationMs, transitionTimingFunction: timing }]}
  />
);
