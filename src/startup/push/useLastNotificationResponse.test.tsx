/*
 * Runs the hook inside a real navigator with two screens and checks what a tapped notification
 * opens. The fake push object hands its listener to the variable tap, and Home hands out unlock,
 * so a test can play the user's part in either order. The app starts with a logged-in user and an
 * enabled PIN, so a tap has to wait until a test calls unlock.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { type RouteParams, Screens, useAppRoute } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';
import type { Push, TappedNotification } from '../../platform/push/Push.types';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { createTestApp } from '../../testing/createTestApp';
import { useLastNotificationResponse } from './useLastNotificationResponse';

jest.mock('../../platform/links/links', () => ({ openLink: jest.fn() }));

process.env.EXPO_PUBLIC_EXCHANGE_HOST = 'page';

const Stack = createNativeStackNavigator<RouteParams>();
let homes = 0;
let tap: (notification: TappedNotification) => void;
let unlock: () => void;

function Home() {
  useLastNotificationResponse();
  const { setIsAuthenticated, setIsConnecting } = useLocalAuthState();
  useEffect(() => {
    // Counts the mounts of Home, not its renders, as the effect depends on a setter only.
    homes++;
    setIsConnecting(false);
  }, [setIsConnecting]);
  unlock = () => setIsAuthenticated(true);
  return <Text>home</Text>;
}

const Instrument = () => <Text>{useAppRoute<'InstrumentScreen'>().params.instrumentName}</Text>;

beforeEach(async () => {
  // Set before the render, because the hook subscribes in an effect of its first mount.
  window.pushStandIn = {
    onTap: (listener) => {
      tap = (notification) => act(() => listener(notification));
      return () => {};
    },
  } as Push;
  const app = createTestApp();
  await app.logIn();
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name={Screens.Home} component={Home} />
        <Stack.Screen name={Screens.Instrument} component={Instrument} />
      </Stack.Navigator>
    </NavigationContainer>,
    app,
  );
});

test('a tapped notification waits for the unlock, then opens its instrument', () => {
  tap({ data: { instrument_name: 'BTC-PERPETUAL' } });
  expect(screen.queryByText('BTC-PERPETUAL')).toBeNull();
  act(() => unlock());
  expect(screen.queryByText('BTC-PERPETUAL')).not.toBeNull();

  // The BTC screen covers Home now, so the hook must go back before it pushes the next instrument.
  tap({ data: { instrument_name: 'ETH-PERPETUAL' } });
  expect(screen.queryByText('ETH-PERPETUAL')).not.toBeNull();
  // Still 1 because the hook returned to the existing Home. The counter is never reset, so this
  // test has to stay the first one.
  expect(homes).toBe(1);
});

// In the second row the query follows the port without a slash, so the link ends at 8080.
test.each([
  ['See https://zolvant.example/news/1?id=2&x=a,b#top for more', 'https://zolvant.example/news/1?id=2&x=a,b#top'],
  ['http://zolvant.example:8080?id=2', 'http://zolvant.example:8080'],
  ['Your order is filled', undefined],
])('opens the link in "%s"', (body, link) => {
  act(() => unlock());
  // The mock is shared by the rows, so calls from an earlier row would be counted too.
  jest.mocked(openLink).mockClear();
  tap({ body });
  expect(jest.mocked(openLink).mock.calls).toEqual(link ? [[link]] : []);
});
