/*
 * Tests the lock as a whole: entering and setting a PIN, the sign-out after three wrong ones, its
 * completion at the next start, biometrics and switching accounts. The storage is filled first,
 * because the app reads its lock from there when start renders it. Tabs then passes the lock's
 * state and a way to the PIN screen out through module variables, and enter types into the topmost
 * field. Time is faked, so nothing delayed happens until a test lets time pass.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { readExchangeClock } from '../../api-client/client/exchangeClock';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import * as keys from '../../api-client/storage/storageKeys';
import { readApiKey, saveApiKey } from '../../api-client/storage/storedApiKey';
import { type RouteParams, Screens, useAppNavigation } from '../../navigation/routes';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { forgetLogins } from '../../session/sign-out/forgetLogins';
import { accountSwitchMark } from '../../startup/connection/accountSwitch';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { AppCover } from '../AppCover';
import { finishSignOut } from './finishSignOut';
import { SetPin } from './SetPin';

// The mock returns without reloading, so the app stays rendered and a test can check what the code
// left behind.
jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn() }));

process.env.EXPO_PUBLIC_EXCHANGE_HOST = 'page';

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Set by each render of Tabs, so it shows the latest state after an act.
 */
let state: ReturnType<typeof useLocalAuthState>;
let openScreen: () => void;

function Tabs() {
  const navigation = useAppNavigation();
  openScreen = () => navigation.navigate(Screens.PinCode);
  state = useLocalAuthState();
  return <Text>tabs</Text>;
}

/**
 * The default is evaluated at each call, so the exchange's time agrees with the faked clock unless
 * a test changes it.
 */
async function start(answers = { 'public/get_time': Date.now() }) {
  const app = createTestApp(answers);
  await app.logIn();
  app.store.dispatch(inventoryActions.setConnectionState(true));
  render(
    <AppCover>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="BottomTabsStack" component={Tabs} />
          <Stack.Screen name="PinCodeScreen" component={SetPin} />
        </Stack.Navigator>
      </NavigationContainer>
    </AppCover>,
    app,
  );
  await passTime(0);
  // Tabs must have rendered by now, as it provides the state used here.
  await act(async () => state.setIsConnecting(false));
  return app;
}

async function enter(pin: string) {
  // The screen's code is loaded lazily
  await passTime(0);
  // The lock is above a screen that sets a PIN
  const [field] = screen.getAllByTestId('pin-code').slice(-1);
  if (field) fireEvent.change(field, { target: { value: pin } });
  // The field hands over a complete code 200 ms after its last digit. With less time, the PIN
  // wouldn't have been checked yet.
  await passTime(200);
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(reloadApp).mockReset();
  MMKVStorage.clearAll();
  MMKVStorage.setItem(keys.PIN_ENABLED_STORAGE_KEY, 'true');
  // The third argument selects the encrypted store, where the PIN is kept. The setting that turns
  // the lock on is in the plain one.
  MMKVStorage.setItem(keys.PIN_CODE_STORAGE_KEY, '1234', true);
});
afterEach(() => {
  // One test sets this on the window, which the later tests share.
  delete window.biometricsStandIn;
  jest.useRealTimers();
});

test('the right PIN opens the app and resets the count of wrong ones', async () => {
  await start();
  expect(state).toMatchObject({ isLocked: true, isPinScreenShown: true, isAuthenticated: false });
  await enter('0000');
  expect(screen.getByText('Invalid PIN. Please try again.')).toBeTruthy();
  // The count is stored and not just held by the screen, so a reload gives no new attempts.
  expect(MMKVStorage.getItem(keys.PIN_CODE_ATTEMPTS)).toBe('1');
  await enter('1234');
  await passTime(0);
  expect(screen.queryByTestId('pin-code')).toBeNull();
  expect(state).toMatchObject({ isLocked: false, isPinScreenShown: false });
  expect(MMKVStorage.getItem(keys.PIN_CODE_ATTEMPTS)).toBeNull();
});

test('while no PIN is found, none is wrong, and the app starts again', async () => {
  await start();
  // Deleted after the start, when the screen already asks for it. Before the start, it would look
  // like an interrupted sign-out.
  MMKVStorage.deleteItem(keys.PIN_CODE_STORAGE_KEY, true);
  await enter('1234');
  expect(reloadApp).toHaveBeenCalledTimes(1);
  expect(state.isLocked).toBe(true);
  expect(MMKVStorage.getItem(keys.PIN_CODE_ATTEMPTS)).toBeNull();
});

// The entries run through both outcomes: 1111 is a first entry, 2222 doesn't match and discards
// it, 3333 is a first entry again, and the second 3333 is stored.
test('a PIN is set by typing it twice, and only then locks', async () => {
  MMKVStorage.clearAll();
  await start();
  expect(state.isAuthenticated).toBe(true);
  act(() => openScreen());
  await enter('1111');
  screen.getByText('Please confirm your new PIN.');
  await enter('2222');
  screen.getByText('The PIN does not match. Please try again.');
  await enter('3333');
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBeNull();
  await enter('3333');
  screen.getByText('Your new PIN is set.');
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBe('3333');
  expect(MMKVStorage.getItem(keys.PIN_ENABLED_STORAGE_KEY)).toBe('true');
  // Turning the lock on doesn't lock out the user who has just set it, as the session already
  // counts as authenticated.
  expect(state.isLocked).toBe(false);
  fireEvent.click(screen.getByText('Confirm'));
  await passTime(0);
  expect(screen.queryByText('Your new PIN is set.')).toBeNull();
});

test('a PIN that the device has no room for is not set, and the user is told', async () => {
  MMKVStorage.clearAll();
  const { store } = await start();
  act(() => openScreen());
  // Refuses once, and is set up just before the entries so that it meets the saving of the PIN.
  jest.spyOn(MMKVStorage, 'hasRoom').mockReturnValueOnce(false);
  await enter('1111');
  await enter('1111');
  await passTime(100);
  expect(store.getState().toasts.toasts[0]?.data.bottomText).toMatch(/not carried out/);
  // The screen is back at its first message, and the lock below is still off. A lock without a
  // stored PIN could not be opened.
  screen.getByText('It will help to keep your funds safe and account secure.');
  expect(MMKVStorage.getItem(keys.PIN_ENABLED_STORAGE_KEY)).toBeNull();
});

test('nobody can change the PIN after an absence that was hidden by the phone’s clock', async () => {
  // Kept in a variable so that the exchange's time can move on later while the phone's clock
  // stands still.
  const answers = { 'public/get_time': Date.now() };
  const { client } = await start(answers);
  await act(() => readExchangeClock(client));
  await enter('1234');
  act(() => openScreen());
  for (const value of ['hidden', 'visible']) {
    // The property stays on the document after the test. The loop ends with "visible", so later
    // tests don't start hidden.
    Object.defineProperty(document, 'visibilityState', { configurable: true, value });
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  // One hour passes for the exchange alone.
  answers['public/get_time'] += 60 * 60_000;
  await enter('1111');
  // The first entry asks for no permission. Only a matching second one checks the absence, and
  // that locks the app.
  expect(state.isLocked).toBe(false);
  await enter('1111');
  expect(state.isLocked).toBe(true);
  await enter('1234');
  await passTime(200);
  expect(state.isLocked).toBe(false);
  // The old PIN opened the lock and is still stored, so neither 1111 was saved.
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBe('1234');
});

describe('the third wrong PIN', () => {
  const tokens = {
    access_token: 'a',
    refresh_token: 'r',
    expires_in: 1,
    scope: '',
    sid: 's',
    state: '',
    token_type: '',
  };

  beforeEach(async () => {
    // With two wrong PINs already counted, a single wrong entry is the third.
    MMKVStorage.setItem(keys.PIN_CODE_ATTEMPTS, '2');
    MMKVStorage.setItem(keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, 'true');
    // Two accounts, each with a session and an API key, show that the sign-out isn't limited to
    // one of them.
    for (const userId of [7, 8]) {
      await mobileSessionsManager.setSessionData(`session${userId}`, tokens);
      mobileSessionsManager.setSessionInfo({ email: `${userId}`, username: `${userId}`, userId, isTest: false });
      saveApiKey(userId, { accessKey: 'k', accessSecret: 's' });
    }
  });

  test('removes every login from the device, and nothing that is still running can restore one', async () => {
    const { store, client } = await start();
    let endLogout = (_: true) => {};
    // Clears the user at once but ends only when the test says so, which allows a look at the app
    // in the middle of the sign-out.
    client.logout = () => {
      store.dispatch(userActions.clearUserData());
      return new Promise((resolve) => (endLogout = resolve));
    };
    const clean = jest.spyOn(client, 'clean');
    await enter('0000');
    // The PIN goes first while the lock stays on. If the app were closed here, the next start
    // would find a lock without a PIN and finish the job.
    expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBeNull();
    expect(state.isLocked).toBe(true);
    endLogout(true);
    await passTime(100);
    expect(store.getState().toasts.toasts[0]?.data.bottomText).toMatch(/wrong PIN three times/);
    expect(mobileSessionsManager.getActiveSessionsInfo()).toEqual([]);
    expect([readApiKey(7), readApiKey(8)]).toEqual([null, null]);
    // By now the lock is off as well, which is the last step of the sign-out.
    expect(
      [keys.PIN_ENABLED_STORAGE_KEY, keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY].map((key) => MMKVStorage.getItem(key)),
    ).toEqual(['false', 'false']);
    expect(clean).toHaveBeenCalledTimes(1);
    expect(reloadApp).toHaveBeenCalledTimes(1);
    expect(screen.queryByTestId('pin-code')).toBeNull();
  });

  test('is explained at one start only, and wrong entries of a later PIN count', async () => {
    // A count of 3 with the lock off is what a completed sign-out leaves behind for the
    // explanation.
    MMKVStorage.setItem(keys.PIN_CODE_ATTEMPTS, '3');
    MMKVStorage.setItem(keys.PIN_ENABLED_STORAGE_KEY, 'false');
    await start();
    // Only tells the app that the page is going away. The app and its store live on.
    const reload = () => act(() => void window.dispatchEvent(new Event('pagehide')));
    reload();
    expect(MMKVStorage.getItem(keys.PIN_CODE_ATTEMPTS)).toBeNull();
    // After the explanation, these counts belong to a later PIN. Deleting them would give its user
    // new attempts with each reload.
    for (const count of ['2', '3']) {
      MMKVStorage.setItem(keys.PIN_CODE_ATTEMPTS, count);
      reload();
      await passTime(10_000);
      expect(MMKVStorage.getItem(keys.PIN_CODE_ATTEMPTS)).toBe(count);
    }
  });

  test('also counts when the device has no room to count it', async () => {
    MMKVStorage.deleteItem(keys.PIN_CODE_ATTEMPTS);
    const { store, client } = await start();
    client.logout = async () => true;
    // The write that fails is that of the count. Without a sign-out in this case, wrong PINs would
    // never add up to three.
    jest.spyOn(MMKVStorage, 'setItem').mockReturnValueOnce(false);
    await enter('0000');
    await passTime(100);
    expect(store.getState().toasts.toasts[0]?.data.bottomText).toMatch(/wrong PIN three times/);
    expect(mobileSessionsManager.getActiveSessionsInfo()).toEqual([]);
  });

  test('logins that could not be read during the sign-out are removed at the next start', () => {
    const { unencryptedStore: plain, encryptedStore: encrypted } = MMKVStorage;
    // Without the lock, only the note that logins are still to be forgotten can cause their
    // removal.
    MMKVStorage.deleteItem(keys.PIN_ENABLED_STORAGE_KEY);
    // Opened without the encrypted store, so the logins can't be reached, and the first
    // finishSignOut has to leave the note in place.
    MMKVStorage.open({ plain });
    forgetLogins();
    finishSignOut();
    MMKVStorage.open({ plain, encrypted });
    expect(mobileSessionsManager.getActiveSessionsInfo()).toHaveLength(2);
    finishSignOut();
    expect([mobileSessionsManager.getActiveSessionsInfo(), readApiKey(7)]).toEqual([[], null]);
    expect(MMKVStorage.containsKey(keys.LOGINS_TO_FORGET)).toBe(false);
  });

  // Each row changes one thing about a device with a lock, a PIN, two wrong attempts and two
  // logins. Logins are removed only if the PIN is known to be gone, damaged or used up, and not if
  // it merely can't be read yet.
  test.each<[string, left: () => void, isSignedOut: boolean]>([
    ['a lock with its PIN', () => {}, false],
    ['a lock without its PIN', () => MMKVStorage.deleteItem(keys.PIN_CODE_STORAGE_KEY, true), true],
    ['a damaged PIN', () => MMKVStorage.setItem(keys.PIN_CODE_STORAGE_KEY, '12', true), true],
    ['three wrong PINs', () => MMKVStorage.setItem(keys.PIN_CODE_ATTEMPTS, '3'), true],
    ['a PIN that could not be read', () => MMKVStorage.open({ plain: MMKVStorage.unencryptedStore }), false],
    ['a PIN that has yet to move here', () => MMKVStorage.deleteItem('MMKV_MIGRATION_DONE'), false],
    ['no lock', () => MMKVStorage.deleteItem(keys.PIN_ENABLED_STORAGE_KEY), false],
  ])('a start that finds %s', async (what, left, isSignedOut) => {
    // One row reopens the storage without its encrypted part, so both parts are kept to restore it
    // before the checks.
    const { unencryptedStore: plain, encryptedStore: encrypted } = MMKVStorage;
    MMKVStorage.setItem('MMKV_MIGRATION_DONE', '1');
    // Has to come after the migration mark is set, as one row deletes that again.
    left();
    finishSignOut();
    MMKVStorage.open({ plain, encrypted });
    expect(mobileSessionsManager.getActiveSessionsInfo()).toHaveLength(isSignedOut ? 0 : 2);
    expect(readApiKey(7) === null).toBe(isSignedOut);
    const { store } = await start();
    await passTime(100);
    const isExplained = store.getState().toasts.toasts.length > 0;
    // The explanation depends on the count. A sign-out for another reason must not claim three
    // wrong PINs.
    expect(isExplained).toBe(what === 'three wrong PINs');
  });
});

test('after a failed prompt the app asks for the PIN', async () => {
  MMKVStorage.setItem(keys.BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, 'true');
  // Replaced once the prompt is called, so the test can answer only after the app has asked.
  let answer = (_: { success: boolean }) => {};
  const prompt = jest.fn(() => new Promise<{ success: boolean }>((resolve) => (answer = resolve)));
  window.biometricsStandIn = { readMethods: async () => ['facial'], prompt };
  await start();
  screen.getByTestId('app-cover');
  // More renders during the start must not ask the user a second time.
  expect(prompt).toHaveBeenCalledTimes(1);
  answer({ success: false });
  await passTime(0);
  await enter('1234');
  await passTime(0);
  expect(state.isLocked).toBe(false);
});

test.each([
  { what: 'the reload that switches accounts skips the PIN, once', ageMs: 0, isPinEnabled: true, isOpen: true },
  { what: 'a start long after it asks for the PIN', ageMs: 60_000, isPinEnabled: true, isOpen: false },
  { what: 'without a lock, a PIN set next is not skipped', ageMs: 0, isPinEnabled: false, isOpen: true },
])('$what', async ({ ageMs, isPinEnabled, isOpen }) => {
  MMKVStorage.setItem(keys.PIN_ENABLED_STORAGE_KEY, String(isPinEnabled));
  // The mark carries the time at which it was made, so moving the clock afterwards makes it too
  // old in the second row.
  MMKVStorage.setItem(keys.IS_SWITCHING_ACCOUNT, accountSwitchMark());
  jest.setSystemTime(Date.now() + ageMs);
  await start();
  expect(state.isAuthenticated).toBe(isOpen);
  // The mark is used up in every row, even if it opened nothing. Otherwise it could skip the PIN
  // at a later start.
  expect(MMKVStorage.getItem(keys.IS_SWITCHING_ACCOUNT)).toBe('false');
});

test('a switch of accounts in another tab unlocks nothing here', async () => {
  await start();
  const mark = accountSwitchMark();
  MMKVStorage.setItem(keys.IS_SWITCHING_ACCOUNT, mark);
  // Browsers send this event only to the other tabs, so the test sends it by hand.
  await act(async () => void window.dispatchEvent(new StorageEvent('storage')));
  expect(state.isLocked).toBe(true);
  // The mark is still there for the tab that is switching, which needs it after its reload.
  expect(MMKVStorage.getItem(keys.IS_SWITCHING_ACCOUNT)).toBe(mark);
});
