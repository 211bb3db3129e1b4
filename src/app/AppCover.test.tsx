/*
 * Renders `AppCover` around a small form and drives it through the connection state in the store
 * and the lock state that the form hands out. The form shows whether links are held back, counts
 * its mounts and listens for Escape, which together tell if it survived under the cover without
 * reacting.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { useEscapeKey } from '../platform/modal/useEscapeKey';
import { useLocalAuthState } from '../session/LocalAuthStateContext';
import { useIsNavigationBlocked } from '../session/useIsNavigationBlocked';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { AppCover } from './AppCover';

const onEscape = jest.fn();
/**
 * Refreshed by each render of `Form`, so tests can use it only after `render`, and read the latest
 * state from it.
 */
let state: ReturnType<typeof useLocalAuthState>;
let forms = 0;

/** A form that the user is filling in. */
function Form() {
  state = useLocalAuthState();
  // React calls the initializer once per mount, not per render, so `forms` grows only if the form
  // is mounted anew.
  useState(() => ++forms);
  useEscapeKey(true, onEscape);
  return <Text>{useIsNavigationBlocked() ? 'links wait' : 'links open'}</Text>;
}

beforeEach(() => {
  jest.useFakeTimers();
  MMKVStorage.clearAll();
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
});
afterEach(() => jest.useRealTimers());

const press = () => act(() => void window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })));

test('a form under the status screen and the lock stays mounted, ignores keys and holds back links', async () => {
  const app = createTestApp();
  const connect = async (isConnected: boolean) => {
    // The wait gives the status screen time to appear or go, as it follows the connection with a
    // delay.
    act(() => void app.store.dispatch(inventoryActions.setConnectionState(isConnected)));
    await passTime(7000);
  };
  const unlock = async () => {
    act(() => state.setIsAuthenticated(true));
    await passTime(0);
  };
  await app.logIn();
  render(
    <AppCover>
      <Form />
    </AppCover>,
    app,
  );
  act(() => state.setIsConnecting(false));
  await connect(true);
  await unlock();
  screen.getByText('links open');

  // `getByText` throws if there is no match, so these lines are checks too. Finding both texts
  // shows that the form is still rendered under the status screen.
  await connect(false);
  screen.getByText('Reconnecting');
  screen.getByText('links wait');
  press();

  // Regaining the connection doesn't unlock the app: the PIN screen takes over from the status
  // screen, and the cover stays without a gap.
  await connect(true);
  screen.getByTestId('pin-code');
  screen.getByText('links wait');
  press();
  expect(onEscape).not.toHaveBeenCalled();

  await unlock();
  screen.getByText('links open');
  expect(screen.queryByTestId('app-cover')).toBeNull();
  press();
  // Exactly one call, from the last press. The two under the cover were dropped, not kept for
  // later.
  expect(onEscape).toHaveBeenCalledTimes(1);
  // The count isn't reset between tests, so 1 relies on no earlier test in the file rendering a
  // `Form`.
  expect(forms).toBe(1);
});

test('nothing covers a forced update', async () => {
  const app = createTestApp();
  app.config.forceNativeVersionUpdate = true;
  await app.logIn();
  render(
    <AppCover>
      <Form />
    </AppCover>,
    app,
  );
  await passTime(10_000);
  // Makes sure that the app is locked, which would otherwise bring up the cover. Without this, the
  // next check could pass for the wrong reason.
  expect(state.isLocked).toBe(true);
  expect(screen.queryByTestId('app-cover')).toBeNull();
});
