import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ZolvantClient } from '../../src/api-client/client/ZolvantClient.ts';
import { ZolvantClientProvider } from '../../src/api-client/react/ZolvantClientContext';
import { PinCode } from '../../src/app/lock/PinCode';
import { pinCodeOptions } from '../../src/app/lock/pinCodeOptions';
import { AppSettingsProvider } from '../../src/config/AppSettingsContext';
import { Button } from '../../src/design-system/buttons/Button';
import { type RouteParams, Screens, useAppNavigation } from '../../src/navigation/routes';
import { LocalAuthStateProvider, useLocalAuthState } from '../../src/session/LocalAuthStateContext';
import { Samples } from '../Samples';

const Stack = createNativeStackNavigator<RouteParams>();
const zolvantClient = new ZolvantClient();

/** The screen of the PIN in both of its modes. What it stores stays on the device. */
export function Page() {
  return (
    <AppSettingsProvider>
      <ZolvantClientProvider zolvantClient={zolvantClient}>
        <LocalAuthStateProvider>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="BottomTabsStack" component={Modes} />
            <Stack.Screen name="PinCodeScreen" component={PinCode} options={pinCodeOptions} />
          </Stack.Navigator>
        </LocalAuthStateProvider>
      </ZolvantClientProvider>
    </AppSettingsProvider>
  );
}

function Modes() {
  const navigation = useAppNavigation();
  const { isPinScreenShown, setIsAuthenticated } = useLocalAuthState();
  useEffect(() => {
    if (!isPinScreenShown) setIsAuthenticated(false);
  }, [isPinScreenShown, setIsAuthenticated]);
  return (
    <Samples>
      <Button onPress={() => navigation.navigate(Screens.PinCode, { setPinCodeMode: true })}>Set a PIN</Button>
      <Button onPress={() => navigation.navigate(Screens.PinCode)}>Enter the PIN</Button>
    </Samples>
  );
}
