import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { MMKVStorage } from '../api-client/storage/MMKVStorage.ts';
import { BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys.ts';
import { AppSettingsProvider } from '../config/AppSettingsContext';
import { createTestStore } from '../store/testing/createTestStore';
import { account } from '../store/testing/records';
import { userAsyncActions } from '../store/thunks/userAsyncActions';
import { LocalAuthStateProvider, useLocalAuthState } from './LocalAuthStateContext';

beforeEach(() => MMKVStorage.clearAll());

test.each([
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: true, isPinScreenShown: false, isLocked: true },
  { lock: BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, isLoggedIn: true, isPinScreenShown: false, isLocked: true },
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: false, isPinScreenShown: true, isLocked: true },
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: false, isPinScreenShown: false, isLocked: false },
  { lock: null, isLoggedIn: true, isPinScreenShown: false, isLocked: false },
])(
  '$lock, logged in $isLoggedIn, PIN screen $isPinScreenShown',
  async ({ lock, isLoggedIn, isPinScreenShown, isLocked }) => {
    if (lock) MMKVStorage.setItem(lock, 'true');
    const { store } = createTestStore({ 'private/get_account_summaries': account(5) });
    const wrapper = ({ children }: PropsWithChildren) => (
      <AppSettingsProvider>
        <Provider store={store}>
          <LocalAuthStateProvider>{children}</LocalAuthStateProvider>
        </Provider>
      </AppSettingsProvider>
    );
    const { result } = renderHook(useLocalAuthState, { wrapper });
    await act(async () => {
      if (isLoggedIn) await store.dispatch(userAsyncActions.fetchAccountSummary());
      result.current.setIsPinScreenShown(isPinScreenShown);
    });
    expect(result.current.isLocked).toBe(isLocked);
    act(() => result.current.setIsAuthenticated(true));
    expect(result.current.isLocked).toBe(false);
  },
);
