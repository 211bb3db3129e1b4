/*
 * Draws a glass bar over a fade, with a left element, the title and a right element. The route
 * name decides three things: the fallback title, whether the testnet badge may show, and whether
 * this is the first screen of its navigator. Screens change the rest through their navigation
 * options.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screens, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { HStack } from '../layout/HStack';
import { HeaderBackButton } from '../press/HeaderBackButton';
import { Typography } from '../text/Typography';
import { GlassContainer } from './GlassContainer';
import { HeaderFade } from './HeaderFade';

interface HeaderOptions {
  headerTitle?: unknown;
  title?: unknown;
  /**
   * Replaces the back button altogether, also on screens that would have one.
   */
  headerLeft?: (props: Record<string, never>) => ReactNode;
  headerRight?: (props: Record<string, never>) => ReactNode;
}

/**
 * Route names whose header has no testnet badge, even on the test network.
 */
const WITHOUT_TESTNET: readonly string[] = [Screens.TransactionLog, Screens.BlockRFQSelectTakersScreen];

/**
 * Options that aren't strings are skipped, as a navigator also allows a function for
 * `headerTitle`. An empty string counts as a title: `headerTitle: ''` with `title: 'Wallet'` gives
 * an empty one.
 */
function getHeaderTitle({ headerTitle, title }: HeaderOptions, routeName: string): string {
  if (typeof headerTitle === 'string') return headerTitle;
  return typeof title === 'string' ? title : routeName;
}

interface HeaderProps {
  options: HeaderOptions;
  /** The previous screen in the stack. `canGoBack` doesn't know of it yet while this screen opens. */
  back?: unknown;
}

/** The header of all screens in stacks. Their content scrolls underneath it. */
export function Header({ options, back }: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const { name } = useAppRoute();
  const navigation = useAppNavigation();
  const { headerLeft, headerRight } = options;
  // On the first screen of a tab, going back would switch to another tab
  const isFirst = navigation.getState().routeNames[0] === name;
  // Both are needed: a screen that is alone in its stack has no `back`, while `canGoBack` also
  // asks the navigators around the stack.
  const hasWayBack = !isFirst && (Boolean(back) || navigation.canGoBack());
  // The empty view holds the place of the button, so that the title keeps its distance from the
  // edge of the bar.
  const backButton = hasWayBack ? <HeaderBackButton /> : <View style={styles.gap} />;

  return (
    <View testID="header">
      <HeaderFade />
      <HStack style={[styles.bar, { paddingTop: top }]}>
        <GlassContainer withTestnet={!WITHOUT_TESTNET.includes(name)}>
          <HStack space={1.5} justifyContent="space-between" style={styles.content}>
            <HStack space={1.5} style={styles.start}>
              {headerLeft ? headerLeft({}) : backButton}
              <Typography variant="body1SemiBold" numberOfLines={1} style={styles.title}>
                {getHeaderTitle(options, name)}
              </Typography>
            </HStack>
            {headerRight ? headerRight({}) : <View style={styles.gap} />}
          </HStack>
        </GlassContainer>
      </HStack>
    </View>
  );
}

/**
 * Both `start` and `title` must be able to shrink, or a long title would push out the right
 * element instead of being cut off.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12 },
  content: { flex: 1 },
  start: { flexShrink: 1 },
  title: { flexShrink: 1 },
  gap: { width: 50 },
});
