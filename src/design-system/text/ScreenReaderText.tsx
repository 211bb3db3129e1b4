import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

/** Text for screen readers only, where everybody else can tell from its position what a figure means. */
export const ScreenReaderText = memo(({ children }: { children: string }) => (
  <View role="img" aria-label={children} style={styles.point} />
));

// Screen readers on phones skip elements without a size
const styles = StyleSheet.create({ point: { position: 'absolute', width: 1, height: 1, pointerEvents: 'none' } });
