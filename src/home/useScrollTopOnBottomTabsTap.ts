import type { EventArg } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppNavigation } from '../navigation/routes';

/** Calls back when the user presses the tab of the calling screen while it is the open one. */
export function useScrollTopOnBottomTabsTap(onTap: () => void): void {
  const navigation = useAppNavigation();

  useEffect(() => {
    const tab = navigation.getParent();
    if (!tab) return;
    return tab.addListener(
      'tabPress' as never,
      (() => {
        if (tab.isFocused()) onTap();
      }) as (event: EventArg<string>) => void,
    );
  }, [navigation, onTap]);
}
