/*
 * Lays a black layer over its whole parent and centres its children on it; at an opacity of 0.65,
 * 35% of what lies beneath still shows through.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Dims all screens and blocks touches. */
export const Backdrop = ({ children }: PropsWithChildren) => (
  <View testID="connecting-backdrop" style={[StyleSheet.absoluteFill, styles.dim]}>
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.65)', zIndex: 997 },
  content: { flex: 1, paddingTop: 60, gap: 8, alignItems: 'center', justifyContent: 'center' },
});
