import { useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { theme } from '../theme/theme';
import { LEAST_TOP_INSET } from './SafeArea';

/**
 * Leaves room for the screen's header above content that scrolls under it. `size` is in spacing units of 8 px, for a
 * window without a status bar; what a status bar takes is added.
 */
export function HeaderSpacer({ size = 13.5 }: { size?: number }) {
  const top = useContext(SafeAreaInsetsContext)?.top ?? LEAST_TOP_INSET;
  return <View style={{ height: theme.space(size) + top - LEAST_TOP_INSET }} />;
}
