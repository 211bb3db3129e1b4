import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { type RouteParams, useAppNavigation } from '../navigation/routes';

/** Calls `onTap` when the user presses the tab of the current screen again. */
export function useScrollTopOnBottomTabsTap(onTap: () => void): void {
  const navigation = useAppNavigation();

  useEffect(() => {
    const tab = navigation.getParent<BottomTabNavigationProp<RouteParams>>();
    return tab?.addListener('tabPress', () => {
      if (tab.isFocused()) onTap();
    });
  }, [navigation, onTap]);
}
