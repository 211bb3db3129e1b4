/*
 * Checks when the app counts as locked, using the real provider inside a test app. Each case
 * stores a lock setting, brings about a login or the PIN screen, and then unlocks.
 */
import { act, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, PIN_ENABLED_STORAGE_KEY } from '../api-client/storage/storageKeys';
import { createTestApp } from '../testing/createTestApp';
import { useLocalAuthState } from './LocalAuthStateContext';

// Otherwise the lock stored by one case would still be on in the last case, which expects none.
beforeEach(() => MMKVStorage.clearAll());

// A lock alone is not enough: with nobody logged in and no PIN screen, the app stays open. Without
// a lock, a login doesn't lock it either.
test.each([
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: true, isPinScreenShown: false, isLocked: true },
  { lock: BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, isLoggedIn: true, isPinScreenShown: false, isLocked: true },
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: false, isPinScreenShown: true, isLocked: true },
  { lock: PIN_ENABLED_STORAGE_KEY, isLoggedIn: false, isPinScreenShown: false, isLocked: false },
  { lock: null, isLoggedIn: true, isPinScreenShown: false, isLocked: false },
])(
  '$lock, logged in $isLoggedIn, PIN screen $isPinScreenShown',
  async ({ lock, isLoggedIn, isPinScreenShown, isLocked }) => {
    // Stored before the app exists, so the setting is in place at the first render.
    if (lock) MMKVStorage.setItem(lock, 'true');
    const app = createTestApp();
    const { result } = renderHook(useLocalAuthState, app);
    if (isLoggedIn) await app.logIn();
    act(() => result.current.setIsPinScreenShown(isPinScreenShown));
    expect(result.current.isLocked).toBe(isLocked);
    // Unlocking has to win in each case, whatever made the app locked.
    act(() => result.current.setIsAuthenticated(true));
    expect(result.current.isLocked).toBe(false);
  },
);
