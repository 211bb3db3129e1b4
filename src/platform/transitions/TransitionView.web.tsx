import { View, type ViewStyle } from 'react-native';
import type { TransitionViewProps } from './TransitionView.types';

/** Uses the browser's own transitions, which are cheaper than the library's. */
export function TransitionView({ property, durationMs, style }: TransitionViewProps) {
  const transition = {
    transitionProperty: property,
    transitionDuration: `${durationMs}ms`,
    transitionTimingFunction: 'cubic-bezier(1, 0, 0, 1)',
  };
  return <View style={[style, transition as ViewStyle]} />;
}
