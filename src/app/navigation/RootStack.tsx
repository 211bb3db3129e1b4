import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useContext, useEffect, useState } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { DoubleTapShield } from '../../design-system/sheet/DoubleTapShield';
import { type RouteParams, Screens, Stacks } from '../../navigation/routes';
import { ConnectionTroubleContext } from '../../session/ConnectionTroubleContext';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { useAppUpdate } from '../updates/useAppUpdate';
import { BottomTabs } from './BottomTabs';
import { BrokerApprovals } from './BrokerApprovals';
import { ConnectingCover } from './ConnectingCover';
import { LoginStack } from './LoginStack';
import { lazyScreen } from './lazyScreen';
import { MailedWithdrawals } from './MailedWithdrawals';
import { preloadLogin } from './screens';

const Stack = createNativeStackNavigator<RouteParams>();

const NativeVersionUpdateScreen = lazyScreen(
  async () => (await import('../updates/NativeVersionUpdateScreen')).NativeVersionUpdateScreen,
);
const SetPin = lazyScreen(async () => (await import('../lock/SetPin')).SetPin);

/** Memoised, so that the steps of connecting and logging in don't render it again. */
const RootScreens = memo(function RootScreens() {
  const { forceNativeVersionUpdate } = useConfig();
  return (
    <Stack.Navigator
      screenOptions={{
        headerShown: false,
        animation: 'fade_from_bottom',
        animationDuration: 200,
        gestureEnabled: false,
      }}
      layout={({ state, children }) => (
        <>
          {children}
          {/* For the login screens, which open and close like a sheet */}
          <DoubleTapShield key={state.index} />
        </>
      )}
    >
      {forceNativeVersionUpdate ? (
        <Stack.Screen name={Screens.NativeVersionUpdate} component={NativeVersionUpdateScreen} />
      ) : (
        <>
          <Stack.Screen name={Stacks.BottomTabs} component={BottomTabs} />
          <Stack.Screen name={Screens.PinCode} component={SetPin} />
          <Stack.Screen name={Stacks.Login} component={LoginStack} />
        </>
      )}
    </Stack.Navigator>
  );
});

/** Shows the app or a forced update, and covers the screens while it isn't known yet who uses them. */
export function RootStack() {
  const isConnected = useAppSelector(isConnectedSelector);
  const { isWaiting, isAppStatusShown } = useContext(ConnectionTroubleContext);
  const { isConnecting, isLoggingIn } = useLocalAuthState();
  useAppUpdate();
  const hasUser = useAppSelector(isLoggedInSelector);
  const isBusy = isConnecting || isLoggingIn || !isConnected;

  const [hasStarted, setHasStarted] = useState(false);
  if (!isBusy && !hasStarted) setHasStarted(true);
  // After a break, users and visitors continue at once: a cover would take the focus from what they type
  const isUserUnknown = !hasUser && (isLoggingIn || (isBusy && !hasStarted));
  const isConnectingShown = isUserUnknown && !isAppStatusShown && !isWaiting;

  // Visitors will most likely log in next
  const isVisitor = !hasUser && !isBusy;
  useEffect(() => {
    if (isVisitor) preloadLogin().catch(() => {});
  }, [isVisitor]);

  return (
    <>
      <ConnectingCover isShown={isConnectingShown}>
        <RootScreens />
      </ConnectingCover>
      <MailedWithdrawals />
      <BrokerApprovals />
    </>
  );
}
