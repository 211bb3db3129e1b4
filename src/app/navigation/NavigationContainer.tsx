import {
  createNavigationContainerRef,
  DarkTheme,
  NavigationContainer as PlatformNavigationContainer,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { enableFreeze } from 'react-native-screens';
import { SecurityKeyProvider } from '../../auth/SecurityKeyProvider';
import { buildSettings } from '../../config/buildSettings';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useSetting } from '../../config/useSetting';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { theme } from '../../design-system/theme/theme';
import { type RouteParams, Stacks } from '../../navigation/routes';
import { takeScreens } from '../../platform/new-build/newBuild';
import { InitializeRegionDrawer } from '../region/InitializeRegionDrawer';
import { RootStack } from './RootStack';
import { ScreenBoundary } from './ScreenBoundary';
import { ScreensBackButton } from './ScreensBackButton';

// Hidden screens keep their state, but price updates don't render them
enableFreeze();

const Stack = createNativeStackNavigator<RouteParams>();

const background = theme.color.darkGray[200];
const navigationTheme = { ...DarkTheme, colors: { ...DarkTheme.colors, background, card: background } };

// Browser flows open screens by route. This only works in builds that use one exchange host for everything
const navigation = createNavigationContainerRef<RouteParams>();
if (buildSettings.exchangeHost) Object.assign(globalThis, { appNavigation: navigation });

/** All screens. Memoised, so that the steps of the app's start don't render them again. */
export const NavigationContainer = memo(function NavigationContainer() {
  const [isDontShowRegionSwitch] = useSetting('isDontShowRegionSwitch');
  const { isTestnet } = useEnvironment();
  const [initialState] = useState(takeScreens);
  return (
    <PlatformNavigationContainer
      ref={navigation}
      initialState={initialState}
      theme={navigationTheme}
      documentTitle={{ enabled: false }}
      // A screen may navigate to a route of any stack that is mounted inside it
      navigationInChildEnabled
    >
      <ScreensBackButton navigation={navigation} />
      {/* Catches errors outside of screens, e.g. in sheets */}
      <ScreenBoundary>
        <SheetHost>
          <SecurityKeyProvider>
            {/* Its own host, so that any sheet can ask for a second factor, whose sheet then appears above it */}
            <SheetHost preparesSheets>
              <Stack.Navigator
                screenOptions={{ headerShown: false, animation: 'fade_from_bottom', gestureEnabled: false }}
              >
                <Stack.Screen name={Stacks.Root} component={RootStack} />
              </Stack.Navigator>
              {!isDontShowRegionSwitch && !isTestnet && <InitializeRegionDrawer />}
            </SheetHost>
          </SecurityKeyProvider>
        </SheetHost>
      </ScreenBoundary>
    </PlatformNavigationContainer>
  );
});
