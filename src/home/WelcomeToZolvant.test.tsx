/*
 * Runs the welcome page in a started app against a test exchange, with a real navigator and a
 * plain text in place of the login form. It logs in, waits for the login to be saved, logs out and
 * presses the button at once, when the saved login may still be in the process of being deleted.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../api-client/storage/MobileSessionsManager';
import { SheetHost } from '../design-system/sheet/SheetHost';
import { type RouteParams, Stacks } from '../navigation/routes';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import { WelcomeToZolvant } from './WelcomeToZolvant';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Renders the welcome page only while logged out, so the logout is what brings it up.
 */
const Home = () => (useAppSelector(isLoggedInSelector) ? null : <WelcomeToZolvant />);

afterEach(() => jest.restoreAllMocks());

test('after logging out of the only saved login, "Log in" opens the form', async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  const app = startApp(await startTestExchange(), undefined, {
    content: (
      <SheetHost>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="HomeScreen" component={Home} />
            <Stack.Screen name={Stacks.Login}>{() => <Text>the form</Text>}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </SheetHost>
    ),
  });
  await until(() => app.status.initialized);
  await app.logIn();
  // Without a saved login before the logout, the test would pass without covering its case.
  await until(() => mobileSessionsManager.getActiveSessionsInfo().length > 0);
  await act(() => app.client.logout());
  // The async `act` lets the updates that follow the press finish before the text is looked up.
  await act(async () => void fireEvent.click(screen.getByText('Log in')));
  expect(screen.queryByText('the form')).not.toBeNull();
  // The logout closed the connection; a test that ends while it opens again would log a failure
  await until(() => app.client.mainConnection.isOpen);
});
