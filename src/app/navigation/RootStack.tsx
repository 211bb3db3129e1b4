import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useEffect } from 'react';
import { useConfig } from '../../config/ConfigContext';
import { ZolvantLoader } from '../../design-system/status/ZolvantLoader';
import { Typography } from '../../design-system/text/Typography';
import { globalStyles } from '../../design-system/theme/globalStyles';
import { t } from '../../i18n/translate';
import { type RouteParams, Screens, Stacks } from '../../navigation/routes';
import { CoverableView } from '../../platform/modal/CoverableView';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { PinCode } from '../lock/PinCode';
import { pinCodeOptions } from '../lock/pinCodeOptions';
import { useLocalAuth } from '../lock/useLocalAuth';
import { useAppUpdate } from '../updates/useAppUpdate';
import { Backdrop } from './Backdrop';
import { BottomTabs } from './BottomTabs';
import { BrokerApprovals } from './BrokerApprovals';
import { LoginStack } from './LoginStack';
import { lazyScreen } from './lazyScreen';
import { MailedWithdrawals } from './MailedWithdrawals';
import { preloadLogin } from './screens';
import { useConnectionTrouble } from './useConnectionTrouble';

const Stack = createNativeStackNavigator<RouteParams>();

const NativeVersionUpdateScreen = lazyScreen(
  async () => (await import('../updates/NativeVersionUpdateScreen')).NativeVersionUpdateScreen,
);
const AppStatusScreen = lazyScreen(async () => (await import('../status/AppStatusScreen')).AppStatusScreen);

interface RootScreensProps {
  isAppStatusShown: boolean;
}

/** Doesn't render again with the steps of connecting and logging in. */
const RootScreens = memo(function RootScreens({ isAppStatusShown }: RootScreensProps) {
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
  );
});

/** Decides whether there is an app to show, and covers it while nobody may use it. */
export function RootStack() {
  const { isConnected, isWaiting, isAppStatusShown } = useConnectionTrouble();
  const { isConnecting, isLoggingIn } = useLocalAuthState();
  useAppUpdate();
  const { isCovered } = useLocalAuth(isConnected, isAppStatusShown);
  const isBusy = isConnecting || isLoggingIn || !isConnected;

  const isConnectingShown = isBusy && !isAppStatusShown && !isWaiting;

  // A visitor will most likely log in next
  const isVisitor = useAppSelector(usernameSelector) === '' && !isBusy;
  useEffect(() => {
    if (isVisitor) preloadLogin().catch(() => {});
  }, [isVisitor]);

  return (
    <>
      <CoverableView isCovered={isCovered || isConnectingShown} style={globalStyles.flex}>
        <RootScreens isAppStatusShown={isAppStatusShown} />
      </CoverableView>
      {isCovered && (
        <Backdrop isAuthentication>
          <ZolvantLoader />
        </Backdrop>
      )}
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
