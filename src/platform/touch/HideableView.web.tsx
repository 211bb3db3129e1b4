import { type ComponentProps, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

// React Native's types lack these styles, but they work in browsers
const renderedAhead = { visibility: 'hidden' } as ViewStyle;
// Older versions of Safari lack it (before 18), and must not leave covered content reachable by keyboard
const covered = globalThis.CSS?.supports?.('content-visibility', 'hidden')
  ? ({ contentVisibility: 'hidden' } as ViewStyle)
  : renderedAhead;

/**
 * Keeps browsers from painting hidden content on each change of the screen. `contentVisibility` leaves the content as
 * it is, so its styles needn't be calculated again when it is shown. But content that was never shown still has to be
 * laid out.
 */
export function HideableView({ isHidden, style, ...props }: ComponentProps<typeof View> & { isHidden: boolean }) {
  const [hasShown, setHasShown] = useState(!isHidden);
  if (!isHidden && !hasShown) setHasShown(true);
  return <View style={[style, styles.content, isHidden && (hasShown ? covered : renderedAhead)]} {...props} />;
}

const styles = StyleSheet.create({
  // The `pointerEvents` of the screen around it change with each tab, and would be recalculated for all elements
  content: { pointerEvents: 'box-none' },
});
