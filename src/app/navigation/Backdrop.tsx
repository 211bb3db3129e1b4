import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '../../design-system/theme/theme';
import { useBackButton } from '../../platform/back-button/useBackButton';

type BackdropProps = PropsWithChildren<{
  /** Lets nothing shine through and lies above all other backdrops. */
  isAuthentication?: boolean;
}>;

/** Covers all screens and takes their touches. */
export function Backdrop({ children, isAuthentication = false }: BackdropProps) {
  // Behind a lock nothing moves
  useBackButton(isAuthentication ? 1 : 0, stayHere);
  return (
    <View
      testID={isAuthentication ? 'lock-backdrop' : 'connecting-backdrop'}
      style={[StyleSheet.absoluteFill, isAuthentication ? styles.opaque : styles.dim]}
    >
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const stayHere = () => {};

const styles = StyleSheet.create({
  opaque: { backgroundColor: theme.color.darkGray[200], zIndex: 998 },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.65)', zIndex: 997 },
  content: { flex: 1, paddingTop: 60, gap: 8, alignItems: 'center', justifyContent: 'center' },
});
