/*
 * Draws the bottom bar with one item per tab route and turns a press into navigation. `TabBar`
 * passes the same `press` callback to all items, and each calls it with its own route key. The
 * callback gives haptic feedback, lets screens react to or cancel the press, and only then
 * switches the tab. While the keyboard is shown, the bar is gone.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { isLiquidGlassAvailable } from 'expo-glass-effect';
import { memo, useCallback } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { TAB_BAR_HEIGHT } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { playSelectionHaptic } from '../../platform/haptics/haptics';
import { getBottomTabNavigationIcon } from './getBottomTabNavigationIcon';

const { primary, darkGray, lightGray } = theme.color;

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const isKeyboardShown = useKeyboardState(({ isVisible }) => isVisible);

  // Depends on `navigation` alone and reads the state when pressed. Using the `state` prop instead
  // would make a new callback on each navigation, and the memoised items would all render again.
  const press = useCallback(
    (routeKey: string) => {
      void playSelectionHaptic();
      // Screens get this event, too: those of the open tab return to their first one
      const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: routeKey, canPreventDefault: true });
      // Read after the event, as its listeners may have navigated.
      const { key: target, index, routes } = navigation.getState();
      const route = routes.find(({ key }) => key === routeKey);
      // The event has already gone out, so a press on the open tab still reaches its screens
      // though nothing is dispatched. The key may also belong to a route that no longer exists, as
      // a reset of the tabs replaces them.
      if (!route || route === routes[index] || defaultPrevented) return;
      // `target` is the key of the tab navigator's state, so this navigator handles the action and
      // not one nested in it or around it.
      navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target });
    },
    [navigation],
  );

  // Must stay below the hooks, which have to run in the same order on every render.
  if (isKeyboardShown) return null;

  // The bottom inset is added to both height and padding, so the items keep `TAB_BAR_HEIGHT`: with
  // an inset of 34, the bar grows by 34 and the padding takes all of it.
  return (
    <View role="tablist" style={[styles.bar, { height: TAB_BAR_HEIGHT + insets.bottom, paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => (
        <TabBarItem
          key={key}
          routeKey={key}
          routeName={name}
          {...getBottomTabNavigationIcon(name)}
          isFocused={index === state.index}
          onPress={press}
        />
      ))}
    </View>
  );
}

/**
 * `name` and `icon` come from the icon lookup. `name` is the label on screen, while `routeName`
 * identifies the tab in `testID`.
 */
interface TabBarItemProps extends ReturnType<typeof getBottomTabNavigationIcon> {
  routeKey: string;
  routeName: string;
  isFocused: boolean;
  onPress: (routeKey: string) => void;
}

// Memoised, as the bar renders on each navigation, and twice when the tab changes
const TabBarItem = memo(function TabBarItem({ routeKey, routeName, name, icon, isFocused, onPress }: TabBarItemProps) {
  // The active shade depends on whether the device offers liquid glass. The resulting colour tints
  // both icon and label.
  const activeColor = isLiquidGlassAvailable() ? primary[80] : primary[200];
  const color = isFocused ? activeColor : lightGray[80];
  return (
    <Pressable
      testID={`tab-${routeName}`}
      role="tab"
      aria-label={name}
      aria-selected={isFocused}
      android_ripple={{ color: primary[200], borderless: true }}
      onPress={() => onPress(routeKey)}
      style={styles.tab}
    >
      <View style={[styles.indicator, isFocused && styles.activeIndicator]}>
        <Image source={icon} tintColor={color} style={styles.icon} />
      </View>
      <Typography numberOfLines={2} color={color} style={styles.label}>
        {name}
      </Typography>
    </Pressable>
  );
});

/**
 * An item needs 60 in height: 28 for the indicator, a gap of 2, and 30 for a label of two lines (2
 * × 14 plus padding of 1 above and below). The indicator has its size even when inactive, so
 * nothing moves when a tab gets its background.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: darkGray[200] },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  indicator: { width: 56, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  activeIndicator: { backgroundColor: 'rgba(87, 139, 250, 0.25)' },
  icon: { width: 24, height: 24 },
  // Two lines just fit into the bar
  label: {
    fontFamily: theme.fonts.body4SemiBold.fontFamily,
    fontSize: 12,
    lineHeight: 14,
    paddingVertical: 1,
    textAlign: 'center',
  },
});
