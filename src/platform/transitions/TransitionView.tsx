import Animated, { cubicBezier } from 'react-native-reanimated';
import type { TransitionViewProps } from './TransitionView.types';

const timing = cubicBezier(1, 0, 0, 1);

/** A view that animates one property to its new value, without work for the JavaScript thread. */
export const TransitionView = ({ property, durationMs, style }: TransitionViewProps) => (
  <Animated.View
    style={[style, { transitionProperty: property, transitionDuration: durationMs, transitionTimingFunction: timing }]}
  />
);
