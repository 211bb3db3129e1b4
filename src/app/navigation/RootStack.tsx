import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useContext, useEffect } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { t } from '../../i18n/translate';
import { type RouteParams, Screens, Stacks } from '../../navigation/routes';
import { CoverableView } from '../../platform/modal/CoverableView';
import { ConnectionTroubleContext } from '../../session/ConnectionTroubleContext';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { useAppUpdate } from '../updates/useAppUpdate';
import { Backdrop } from './Backdrop';
import { BottomTabs } from './BottomTabs';
import { BrokerApprovals } from './BrokerApprovals';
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

/** Shows the app or a forced update, and covers the screens while the app connects. */
export function RootStack() {
  const isConnected = useAppSelector(isConnectedSelector);
  const { isWaiting, isAppStatusShown } = useContext(ConnectionTroubleContext);
  const { isConnecting, isLoggingIn } = useLocalAuthState();
  useAppUpdate();
  const isBusy = isConnecting || isLoggingIn || !isConnected;

  const isConnectingShown = isBusy && !isAppStatusShown && !isWaiting;

  // Visitors will most likely log in next
  const isVisitor = useAppSelector(usernameSelector) === '' && !isBusy;
  useEffect(() => {
    if (isVisitor) preloadLogin().catch(() => {});
  }, [isVisitor]);

  return (
    <>
      <CoverableView isCovered={isConnectingShown} style={globalStyles.flex}>
        <RootScreens />
      </CoverableView>
      {isConnectingShown && (
        <Backdrop>
          <ZolvantLoader />
          <Typography variant="body3">{t('NavigationContainer.connecting')}...</Typography>
        </Backdrop>
      )}
      <MailedWithdrawals />
      <BrokerApprovals />
    </>
  );
}
