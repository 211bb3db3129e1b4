import { View, type ViewStyle } from 'react-native';
import type { HideableViewProps } from './HideableView';

// React Native doesn't have this style, but its views in browsers do
const hidden = { visibility: 'hidden' } as ViewStyle;

/** A browser would go on painting what is covered, with each change on the screen. */
export function HideableView({ isHidden, style, ...props }: HideableViewProps) {
  return <View style={[style, isHidden && hidden]} {...props} />;
}
