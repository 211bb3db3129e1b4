import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

/** Words for screen readers alone, where everybody else sees from its place what a figure stands for. */
export const ScreenReaderText = memo(({ children }: { children: string }) => (
  <View role="img" aria-label={children} style={styles.point} />
));

// Phones pass over what has no size
const styles = StyleSheet.create({ point: { position: 'absolute', width: 1, height: 1, pointerEvents: 'none' } });
