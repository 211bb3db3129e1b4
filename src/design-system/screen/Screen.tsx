import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppRoute } from '../../navigation/routes';
import { HEADER_HEIGHT } from '../theme/layoutSizes';
import { theme } from '../theme/theme';

interface ScreenProps {
  /** The screen's own header. For routes with a title, the stack shows the app's header over the screen. */
  header?: ReactNode;
  /** A bar that floats at the bottom, above the app's tabs. The ends of lists and scroll views leave room for it. */
  footer?: ReactNode;
  /** For content that doesn't scroll under the header. */
  startsBelowHeader?: boolean;
  children?: ReactNode;
}

/**
 * The frame of a screen, between the top of the window and the app's tabs. Its test id is the name of its route.
 *
 *     <Screen header={<TopBar … />} footer={<BottomFilterContainer>…</BottomFilterContainer>}>
 *       <LegendList … />
 *     </Screen>
 */
export function Screen({ header, footer, startsBelowHeader, children }: ScreenProps) {
  const { name } = useAppRoute();
  const { top } = useSafeAreaInsets();
  return (
    <View testID={name} style={styles.screen}>
      {header}
      <View style={[styles.content, startsBelowHeader && { paddingTop: top + HEADER_HEIGHT }]}>{children}</View>
      {footer}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.color.darkGray[200] },
  content: { flex: 1 },
});
