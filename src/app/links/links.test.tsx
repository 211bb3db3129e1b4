/*
 * Tests that links are followed from the page's address to a screen, a toast or a request. start
 * renders two bare screens with the app's test store. Tabs runs the hook under test and passes the
 * lock's state out through a module variable. A test then ends the connecting phase with
 * setIsConnecting(false), puts a link in the address with open, and checks the route params on the
 * screen, the toasts and the requests sent.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { type RouteParams, useAppRoute } from '../../navigation/routes';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import type { Answers } from '../../store/testing/createTestStore';
import { toastsSelector } from '../../store/toasts/toastsSlice';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useLinkingHandle } from './useLinkingHandle';

// Mocked without a factory, so the hook returns undefined until start gives it a value. It
// therefore has to be set before the render.
jest.mock('../../startup/connection/useVirtualZolvantClient');

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Set anew by each render of Tabs, so read it after act rather than keeping a copy.
 */
let lock: ReturnType<typeof useLocalAuthState>;

function Tabs() {
  useLinkingHandle();
  lock = useLocalAuthState();
  // The params are printed so that a test can see where a link led. "tabs undefined" means that
  // nothing has navigated to a screen within the tabs.
  return <Text>{`tabs ${JSON.stringify(useAppRoute().params)}`}</Text>;
}

const Login = () => <Text>{`login ${JSON.stringify(useAppRoute().params)}`}</Text>;

async function start(answers: Answers = {}) {
  const app = createTestApp(answers);
  const { store, sent } = app;
  // The app's own client also stands for the second one, so sent lists the requests of both.
  jest.mocked(useVirtualZolvantClient).mockReturnValue({
    virtualZolvantClient: app.client,
    connected: true,
    connectVirtualZolvantClient: async () => {},
  });
  const { unmount } = render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="BottomTabsStack" component={Tabs} />
        <Stack.Screen name="LoginStack" component={Login} />
      </Stack.Navigator>
    </NavigationContainer>,
    app,
  );
  // A broker's invitation needs both a username and a connection, so logging in alone wouldn't
  // release it.
  const logIn = async () => {
    await app.logIn();
    await act(async () => store.dispatch(inventoryActions.setConnectionState(true)));
  };
  const toasts = () => toastsSelector(store.getState()).map(({ data }) => data.bottomText);
  return { logIn, toasts, sent, unmount };
}

const settle = () => passTime(1000);

async function open(query: string) {
  // Replacing the address fires no event by itself, so the message event below makes the app look
  // at it again.
  window.history.replaceState(null, '', `/?${query}`);
  act(() => void window.dispatchEvent(new MessageEvent('message')));
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers();
  MMKVStorage.clearAll();
  // The address outlives a test, and a link left in it would be followed by the next one.
  window.history.replaceState(null, '', '/');
});
afterEach(() => jest.useRealTimers());

// The link has to survive two stages: the end of the connecting phase, after which the PIN still
// locks the app, and then the unlock.
test('a link waits for the unlock and is followed once', async () => {
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  const { logIn, unmount } = await start();
  await open('from=mail&action=reset_password_confirmation&code=s3+cr/et');
  expect(screen.queryByText(/login/)).toBeNull();
  await logIn();
  act(() => lock.setIsConnecting(false));
  await settle();
  expect(lock.isLocked).toBe(true);
  expect(screen.queryByText(/login/)).toBeNull();

  act(() => lock.setIsAuthenticated(true));
  await settle();
  screen.getByText('login {"screen":"PasswordReset","params":{"code":"s3+cr/et"}}');
  // Just the link's own parameters leave the address. Without that, a reload would follow the link
  // again.
  expect(window.location.search).toBe('?from=mail');

  // The tabs are mounted again after a connection problem, or the page is reloaded
  unmount();
  await start();
  act(() => lock.setIsConnecting(false));
  await settle();
  expect(screen.queryByText(/login/)).toBeNull();
});

test('a link that fails blocks neither the next one nor another try', async () => {
  // Kept in a variable, as the test adds an answer after the start. Until then, the activation
  // request fails.
  const answers: Answers = {};
  const { toasts, sent } = await start(answers);
  act(() => lock.setIsConnecting(false));
  // Neither of these may send a request: the first has no code, and the second names an action
  // that the hook doesn't know.
  await open('action=confirm_account');
  await open('action=withdraw&code=1');
  expect(sent).toEqual([]);
  await open('action=confirm_account&code=1');
  expect(toasts()).toEqual(['This activation link has expired']);
  expect(screen.queryByText(/login/)).toBeNull();
  answers['public/activate_account'] = 'ok';
  await open('action=confirm_account&code=1');
  // The newest toast comes first.
  expect(toasts()).toEqual(['Your account has been confirmed', 'This activation link has expired']);
  screen.getByText('login {"screen":"LoginModal"}');
});

const NOT_LOGGED_IN = 'You have to be logged in to the invited account in order to link the broker.';

// Each row has the end of the test's name, the answer, the toasts and the text on the screen. A
// number as the answer is thrown as an error code: 13009 asks for another login, 13913 stays
// silent, and 11044 stands for the remaining errors.
test.each([
  ['is accepted', {}, [], /BrokersScreen/],
  ['needs another login', 13009, [NOT_LOGGED_IN], /tabs undefined/],
  ['was accepted before', 13913, [], /tabs undefined/],
  ['fails', 11044, ['Failed to link broker'], /tabs undefined/],
])("a broker's invitation waits for the login and %s", async (_, result, texts, shown) => {
  const { logIn, toasts, sent } = await start({
    'private/edit_broker_link': () => {
      if (typeof result === 'number') throw { code: result, message: 'refused' };
      return result;
    },
  });
  act(() => lock.setIsConnecting(false));
  await open('action=link_broker&code=B1');
  // There is no username yet, so the invitation must still be waiting although the app is no
  // longer connecting.
  expect(sent).not.toContain('private/edit_broker_link');
  await logIn();
  await settle();
  expect(sent).toContain('private/edit_broker_link');
  expect(toasts()).toEqual(texts);
  screen.getByText(shown);
});
