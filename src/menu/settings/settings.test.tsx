/*
 * Tests the settings blocks and clearAppData against a test app whose answers from the exchange
 * are set by hand. The blocks are rendered with real storage and store logic, and the tests then
 * check switches, stored values, toasts or sent requests. MMKVStorage is shared between the tests,
 * so it is cleared before each of them, and time is faked so that passTime controls it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import * as keys from '../../api-client/storage/storageKeys';
import { reloadApp } from '../../platform/reload/reloadApp';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { pushToast } from '../../store/toasts/toastsSlice';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { AccountBlock } from './AccountBlock';
import { clearAppData } from './clearAppData';
import { NotificationsBlock } from './NotificationsBlock';

// A real reload would end the run. The last test gives this mock a body of its own.
jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

process.env.EXPO_PUBLIC_EXCHANGE_HOST = 'page';

const SETTINGS = 'private/account_settings';

beforeEach(() => {
  jest.useFakeTimers();
  MMKVStorage.clearAll();
});
afterEach(() => {
  delete window.biometricsStandIn;
  jest.useRealTimers();
});

const find = (name: string) => screen.getByRole<HTMLInputElement>('switch', { name });
/**
 * The change handler of a switch is async, so time must pass before its effects can be checked.
 */
async function press(name: string) {
  fireEvent.click(find(name));
  await passTime(100);
}

test('removing the PIN turns biometrics off', async () => {
  // Biometrics must count as supported, or its switch would stay disabled even with a PIN.
  window.biometricsStandIn = { readMethods: async () => ['facial'], prompt: async () => ({ success: true }) };
  // Stored before rendering, so that the PIN appears as a switch and not as the entry that opens
  // the PIN screen.
  MMKVStorage.setItem(keys.PIN_ENABLED_STORAGE_KEY, 'true');
  render(<AccountBlock />, createTestApp({ 'public/get_time': Date.now() }));
  await passTime(0);
  await press('Biometric Authentication');
  expect(MMKVStorage.getItem(keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY)).toBe('true');

  await press('PIN Authentication');
  const stored = [keys.PIN_ENABLED_STORAGE_KEY, keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY];
  expect(stored.map((key) => MMKVStorage.getItem(key))).toEqual(['false', 'false']);
  // Still supported, but disabled because the PIN is gone.
  expect(find('Biometric Authentication').disabled).toBe(true);
  expect(screen.queryByText('Change PIN')).toBeNull();
});

test('the login with Google stays on until the exchange has confirmed the change', async () => {
  const refuse = () => {
    throw { code: 11051, message: 'maintenance' };
  };
  // Kept in a variable because the test replaces the answer for the settings between presses.
  const answers: Record<string, unknown> = { [SETTINGS]: { google_login: true, apple_login: true } };
  const app = createTestApp(answers);
  await app.logIn();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  render(<AccountBlock />, app);
  const google = 'Google Log In';
  // Logged in, but the account settings haven't been fetched yet.
  expect(find(google).disabled).toBe(true);
  await act(async () => void (await app.store.dispatch(userAsyncActions.fetchAccountSettings())));
  answers[SETTINGS] = refuse;
  await press(google);
  // The press asked for false and was refused, so the stored true is still shown.
  expect(find(google).checked).toBe(true);

  answers[SETTINGS] = { google_login: false, apple_login: true };
  await press(google);
  expect([find(google).checked, find('Apple Log In').checked]).toEqual([false, true]);

  // While disconnected, the change fails instead of waiting, as the user may have changed their mind by then
  app.client.mainConnection.clearAuthData();
  // Emptied in place, so that the check below sees only requests made after the connection lost
  // its login.
  app.sent.length = 0;
  await press(google);
  await passTime(100);
  expect(find(google).checked).toBe(false);
  expect(app.sent).toEqual([]);
});

test('turning notifications off removes toasts, but not the warning about an unanswered order', async () => {
  const app = createTestApp();
  render(<NotificationsBlock />, app);
  const held = () => app.store.getState().toasts.toasts.map(({ id }) => id);
  app.store.dispatch(pushToast({ id: 'filled', data: {} }));
  app.store.dispatch(pushToast({ id: 'unanswered', data: { variant: 'error', persistent: true } }));
  await press('Order Notifications');
  expect(held()).toEqual(['unanswered']);
  // This press turns the setting back on. Toasts are cleared only when switching off, so the new
  // one stays beside the persistent one, which makes two.
  app.store.dispatch(pushToast({ id: 'filled', data: {} }));
  await press('Order Notifications');
  expect(held()).toHaveLength(2);
});

test('after clearing all data, nothing is stored before the app restarts', async () => {
  // Kept because clearAppData swaps in memory stores; the real ones are needed to see what was
  // left on the device.
  const { unencryptedStore: plain, encryptedStore: encrypted } = MMKVStorage;
  MMKVStorage.setItem(keys.LANGUAGE_STORAGE_KEY, 'ko');
  MMKVStorage.setItem(keys.PIN_CODE_STORAGE_KEY, '1234', true);
  const { client } = createTestApp();
  client.logout = async () => true;
  // Plays a screen that writes during the restart. The language must land in the memory store and
  // be absent from the keys checked below.
  jest.mocked(reloadApp).mockImplementation(async () => MMKVStorage.setItem(keys.LANGUAGE_STORAGE_KEY, 'ko'));
  await clearAppData(client);
  expect(reloadApp).toHaveBeenCalledTimes(1);
  // Only the news for other browser tabs, and the flags that there is nothing to import from older builds
  expect([...plain.getAllKeys(), ...encrypted.getAllKeys()]).toEqual([
    'zolvant.signOutMark',
    'MMKV_MIGRATION_DONE',
    'zolvant.sessionManager.migratedToMMKV',
  ]);
  // Puts the real stores back, since the storage object outlives this test.
  MMKVStorage.open({ plain, encrypted });
});
