/*
 * Lets a PIN be set and then entered, outside the full app. `Page` supplies the settings, client
 * and local authentication state that the PIN screens are placed in, and a stack with two routes.
 * `Modes` is the start screen and swaps itself for the PIN entry while the shared state asks for
 * it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ZolvantClient } from '../../src/api-client/client/ZolvantClient.ts';
import { ZolvantClientProvider } from '../../src/api-client/react/ZolvantClientContext';
import { EnterPin } from '../../src/app/lock/EnterPin';
import { SetPin } from '../../src/app/lock/SetPin';
import { AppSettingsProvider } from '../../src/config/AppSettingsContext';
import { Button } from '../../src/design-system/buttons/Button';
import { type RouteParams, Screens, useAppNavigation } from '../../src/navigation/routes';
import { LocalAuthStateProvider, useLocalAuthState } from '../../src/session/LocalAuthStateContext';
import { Samples } from '../Samples';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Created once for the module, so rendering `Page` again hands the provider the same client.
 */
const zolvantClient = new ZolvantClient();

/** Where a PIN is set, and where it is asked for. What they store stays on the device. */
export function Page() {
  return (
    <AppSettingsProvider>
      <ZolvantClientProvider zolvantClient={zolvantClient}>
        <LocalAuthStateProvider>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="BottomTabsStack" component={Modes} />
            <Stack.Screen name="PinCodeScreen" component={SetPin} />
          </Stack.Navigator>
        </LocalAuthStateProvider>
      </ZolvantClientProvider>
    </AppSettingsProvider>
  );
}

/**
 * Has to be rendered below the local authentication provider and inside the navigator, since it
 * uses the hooks of both.
 */
function Modes() {
  const navigation = useAppNavigation();
  const { isPinScreenShown, setIsPinScreenShown, setIsAuthenticated } = useLocalAuthState();
  // Runs on mount and whenever the PIN screen closes. Clearing the authenticated flag then means
  // that the next entry starts from the locked state and the page can be tried repeatedly.
  useEffect(() => {
    if (!isPinScreenShown) setIsAuthenticated(false);
  }, [isPinScreenShown, setIsAuthenticated]);
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (isPinScreenShown) return <EnterPin />;
  return (
    <Samples>
      <Button onPress={() => navigation.navigate(Screens.PinCode)}>Set a PIN</Button>
      <Button onPress={() => setIsPinScreenShown(true)}>Enter the PIN</Button>
    </Samples>
  );
}
