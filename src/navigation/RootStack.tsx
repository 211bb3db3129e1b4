/*
 * Renders the root stack with one of three sets of screens: the forced native update, the app
 * status, or the normal app made of the tabs, the PIN code and the login. The update is tested
 * first, so it wins when the app status is due as well. Because the sets are conditional children
 * of one navigator, a route leaves the stack as soon as its screen is no longer rendered. Two
 * backdrops follow the navigator as siblings, driven by separate flags, so a change of cover
 * doesn't touch the routes.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { pinCodeOptions } from '../app/lock/pinCodeOptions';
import { useLocalAuth } from '../app/lock/useLocalAuth';
import { useAppUpdate } from '../app/updates/useAppUpdate';
import { useConfig } from '../config/ConfigContext';
import { ZolvantLoader } from '../design-system/status/ZolvantLoader';
import { Typography } from '../design-system/text/Typography';
import { t } from '../i18n/translate';
import { useLocalAuthState } from '../startup/LocalAuthStateContext';
import { Backdrop } from './Backdrop';
import { BottomTabs } from './BottomTabs';
import { lazyScreen } from './lazyScreen';
import { type RouteParams, Screens, Stacks } from './routes';
import { useConnectionTrouble } from './useConnectionTrouble';

const Stack = createNativeStackNavigator<RouteParams>();

/**
 * Each loader picks the named export out of its module, so that lazyScreen receives the component
 * and not the module object.
 */
const NativeVersionUpdateScreen = lazyScreen(
  async () => (await import('../app/updates/NativeVersionUpdateScreen')).NativeVersionUpdateScreen,
);
const AppStatusScreen = lazyScreen(async () => (await import('../app/status/AppStatusScreen')).AppStatusScreen);
const PinCode = lazyScreen(async () => (await import('../app/lock/PinCode')).PinCode);
const LoginStack = lazyScreen(async () => (await import('./LoginStack')).LoginStack);

/** Decides whether there is an app to show, and covers it while nobody may use it. */
export function RootStack() {
  const { forceNativeVersionUpdate } = useConfig();
  const { isConnected, isWaiting, isAppStatusShown } = useConnectionTrouble();
  const { isConnecting, isLoggingIn } = useLocalAuthState();
  useAppUpdate();
  const { isCovered } = useLocalAuth(isConnected, isAppStatusShown);
  // A lost connection counts as busy too, but the connecting backdrop also needs isAppStatusShown
  // and isWaiting to be false. With isConnected false and isWaiting true, isBusy is true and that
  // backdrop still stays away.
  const isBusy = isConnecting || isLoggingIn || !isConnected;

  return (
    <>
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          animation: 'fade_from_bottom',
          animationDuration: 200,
          gestureEnabled: false,
        }}
      >
        {forceNativeVersionUpdate ? (
          <Stack.Screen name={Screens.NativeVersionUpdate} component={NativeVersionUpdateScreen} />
        ) : isAppStatusShown ? (
          <Stack.Screen name={Screens.AppStatus} component={AppStatusScreen} />
        ) : (
          <>
            <Stack.Screen name={Stacks.BottomTabs} component={BottomTabs} />
            <Stack.Screen name={Screens.PinCode} component={PinCode} options={pinCodeOptions} />
            <Stack.Screen name={Stacks.Login} component={LoginStack} />
          </>
        )}
      </Stack.Navigator>
      {isCovered && (
        <Backdrop isAuthentication>
          <ZolvantLoader />
        </Backdrop>
      )}
      {isBusy && !isAppStatusShown && !isWaiting && (
        <Backdrop>
          <ZolvantLoader />
          <Typography variant="body3">{t('NavigationContainer.connecting')}...</Typography>
        </Backdrop>
      )}
    </>
  );
}
