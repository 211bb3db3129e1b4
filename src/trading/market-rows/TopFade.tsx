import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderFade } from '../../design-system/header/HeaderFade';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';

/** Darkens rows that scroll under the header, and for `below` px under it. */
export function TopFade({ below = 0 }: { below?: number }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.fade, { height: top + HEADER_HEIGHT + below }]}>
      <HeaderFade />
    </View>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 500, pointerEvents: 'none' },
});
