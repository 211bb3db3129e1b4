import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type NavigationHelpers, useIsFocused } from '@react-navigation/native';
import { memo, type PropsWithChildren, useEffect } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { useChangeCount } from '../../live/useChangeCount';
import { type RouteParams, Screens, Stacks, useAppNavigation } from '../../navigation/routes';
import { ClippingView } from '../../platform/touch/ClippingView';
import { HideableView } from '../../platform/touch/HideableView';
import { useAppSelector } from '../../store/hooks';
import { logoutsSelector } from '../../store/selectors/userSelectors';
import { useLinkingHandle } from '../links/useLinkingHandle';
import { hasClientLogs } from '../logs/hasClientLogs';
import { BlocksStack } from './BlocksStack';
import { FuturesStack } from './FuturesStack';
import { HomeStack } from './HomeStack';
import { lazyScreen } from './lazyScreen';
import { MenuStack } from './MenuStack';
import { OptionsStack } from './OptionsStack';
import { preloadTabs } from './screens';
import { TabBar } from './TabBar';
import { useWelcomeBack } from './useWelcomeBack';

const Tabs = createBottomTabNavigator<RouteParams>();

const LogsScreen = lazyScreen(async () => (await import('../logs/LogsScreen')).LogsScreen);

export function BottomTabs() {
  const navigation = useAppNavigation();
  useLinkingHandle();

  // Going back must not remove the tabs, and with them the whole app, unless a screen asked for it
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { type, source } = event.data.action;
        if (type === 'GO_BACK' && !source) event.preventDefault();
      }),
    [navigation],
  );

  return <TabNavigator />;
}

/** In browsers, tabs that were opened before stay mounted behind the visible one. */
const TabContent = ({ children }: PropsWithChildren) => (
  <ClippingView style={globalStyles.flex}>
    <HideableView isHidden={!useIsFocused()} style={globalStyles.flex}>
      {children}
    </HideableView>
  </ClippingView>
);

/** ms that the home screen has to be visible before each of these tabs is rendered ahead */
const CALM_MS = 2000;
const AHEAD = [Stacks.Futures, Stacks.Options] as const;

interface TabsAheadProps {
  navigation: NavigationHelpers<RouteParams>;
  isHomeShown: boolean;
}

/** Renders the market tabs while the user looks at the home screen, so that a press only has to show them. */
function TabsAhead({ navigation, isHomeShown }: TabsAheadProps) {
  const isCalm = useIsFocused() && isHomeShown;
  useEffect(() => {
    if (!isCalm) return;
    const render = (tab: (typeof AHEAD)[number]) => {
      const isOpen = navigation.getState().routes.some(({ name, state }) => name === tab && state);
      if (!isOpen) navigation.preload(tab);
    };
    const timers = AHEAD.map((tab, index) => setTimeout(() => render(tab), (index + 1) * CALM_MS));
    return () => {
      for (const timer of timers) clearTimeout(timer);
    };
  }, [navigation, isCalm]);
  return null;
}

const TabNavigator = memo(function TabNavigator() {
  const config = useConfig();
  // After a change of the region the count restarts, which must not reset the screens
  const logouts = useChangeCount(useAppSelector(logoutsSelector), (before, now) => now > before);
  useWelcomeBack();
  useEffect(() => {
    preloadTabs().catch(() => {});
  }, []);

  return (
    <Tabs.Navigator
      initialRouteName={Stacks.Home}
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <TabContent>{children}</TabContent>}
      tabBar={(props) => <TabBar {...props} />}
      layout={({ state, navigation, children }) => (
        <>
          {children}
          <TabsAhead
            key={logouts}
            navigation={navigation}
            isHomeShown={state.index === 0 && !state.routes[0]?.state?.index}
          />
        </>
      )}
    >
      {/* A new key resets all tabs, so that nothing of a user stays after they log out */}
      <Tabs.Group navigationKey={`${logouts}`}>
        {/* Never frozen, as it updates the user's data for all tabs, even if they log in from another one */}
        <Tabs.Screen name={Stacks.Home} component={HomeStack} options={{ freezeOnBlur: false, lazy: false }} />
        <Tabs.Screen name={Stacks.Futures} component={FuturesStack} />
        <Tabs.Screen name={Stacks.Options} component={OptionsStack} />
        <Tabs.Screen name={Stacks.Blocks} component={BlocksStack} />
        <Tabs.Screen name={Stacks.Menu} component={MenuStack} />
      </Tabs.Group>
      {hasClientLogs(config) && <Tabs.Screen name={Screens.Logs} component={LogsScreen} />}
    </Tabs.Navigator>
  );
});
