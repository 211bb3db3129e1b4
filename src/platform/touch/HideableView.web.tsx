import { type ComponentProps, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

// React Native doesn't have these styles, but its views in browsers do
const renderedAhead = { visibility: 'hidden' } as ViewStyle;
// Safari has it since version 18. Older ones would leave what is covered within reach of the keyboard
const covered = globalThis.CSS?.supports?.('content-visibility', 'hidden')
  ? ({ contentVisibility: 'hidden' } as ViewStyle)
  : renderedAhead;

/**
 * A browser would go on painting what is covered, with each change on the screen. With `contentVisibility` it leaves the
 * content as it is, and needn't work out the styles of all its elements when they show again. But what has never shown
 * still has to measure itself.
 */
export function HideableView({ isHidden, style, ...props }: ComponentProps<typeof View> & { isHidden: boolean }) {
  const [hasShown, setHasShown] = useState(!isHidden);
  if (!isHidden && !hasShown) setHasShown(true);
  return <View style={[style, styles.content, isHidden && (hasShown ? covered : renderedAhead)]} {...props} />;
}

const styles = StyleSheet.create({
  // Whether the screen around it takes touches changes with each tab, and would reach all elements, too
  content: { pointerEvents: 'box-none' },
});
