import {
  createNavigationContainerRef,
  DarkTheme,
  NavigationContainer as PlatformNavigationContainer,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo } from 'react';
import { enableFreeze } from 'react-native-screens';
import { SecurityKeyProvider } from '../../auth/SecurityKeyProvider';
import { buildSettings } from '../../config/buildSettings';
import { useEnvironment } from '../../config/EnvironmentContext';
import { useSetting } from '../../config/useSetting';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { theme } from '../../design-system/theme/theme';
import { type RouteParams, Stacks } from '../../navigation/routes';
import { InitializeRegionDrawer } from '../region/InitializeRegionDrawer';
import { RootStack } from './RootStack';
import { ScreenBoundary } from './ScreenBoundary';
import { ScreensBackButton } from './ScreensBackButton';

// Screens out of view keep their state, but prices don't render them
enableFreeze();

const Stack = createNativeStackNavigator<RouteParams>();

const background = theme.color.darkGray[200];
const navigationTheme = { ...DarkTheme, colors: { ...DarkTheme.colors, background, card: background } };

// Flows in a browser open screens by their routes. Only builds that stand on one exchange for everything let them.
const navigation = createNavigationContainerRef<RouteParams>();
if (buildSettings.exchangeHost) Object.assign(globalThis, { appNavigation: navigation });

/** All screens. They don't render again with what the app's start waits for. */
export const NavigationContainer = memo(function NavigationContainer() {
  const [isDontShowRegionSwitch] = useSetting('isDontShowRegionSwitch');
  const { isTestnet } = useEnvironment();
  return (
    <PlatformNavigationContainer
      ref={navigation}
      theme={navigationTheme}
      documentTitle={{ enabled: false }}
      // A screen may name a route of any stack that is open below its own
      navigationInChildEnabled
    >
      <ScreensBackButton navigation={navigation} />
      {/* For what throws outside of a screen, as in a sheet */}
      <ScreenBoundary>
        <SheetHost>
          <SecurityKeyProvider>
            {/* A host of its own, so that any sheet can ask for a second factor, whose sheet then lies above it */}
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
