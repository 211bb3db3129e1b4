import { useCallback } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { API_KEY_PREFIX, PIN_CODE_ATTEMPTS, PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys.ts';
import { deleteApiKey } from '../../api-client/storage/storedApiKey.ts';
import { useSetting } from '../../config/useSetting';
import { reloadApp } from '../../platform/reload/reloadApp';
import { secureStore } from '../../platform/secure-store/secureStore';
import { useAppStore } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { userActions } from '../../store/user/userSlice';

const LONGEST_LOGOUT_MS = 5_000;

/**
 * Ends every login of this device and takes the lock off. The device forgets them whether or not the exchange can be
 * told. Wrong PINs are forgotten last, so that a sign-out which was cut short goes on at the next start.
 */
export function useSignOutEverywhere(): (onSignedOut: () => void) => Promise<void> {
  const client = useZolvantClient();
  const store = useAppStore();
  const [, setIsPinEnabled] = useSetting('pinEnabled');
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');

  return useCallback(
    async (onSignedOut) => {
      MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
      const userIds: number[] = [];
      attempt(() => userIds.push(...mobileSessionsManager.getActiveSessionsInfo().map(({ userId }) => userId)));

      // Without tokens, the login of a known user may just be coming back
      const state = store.getState();
      const isSettled = Boolean(client.getAuthData()) || (isConnectedSelector(state) && !isLoggedInSelector(state));
      const isLoggedOut = (await isDoneInTime(client.logout())) && isSettled;
      // Nothing that is still under way may store a session again
      if (!isLoggedOut) client.clean();

      attempt(() => mobileSessionsManager.removeAllSessionsData());
      for (const userId of userIds) {
        attempt(() => deleteApiKey(userId));
        secureStore.deleteItem(API_KEY_PREFIX + userId).catch(logFailure);
      }
      store.dispatch(userActions.clearUserData());
      setIsPinEnabled(false);
      setIsBiometricAuthEnabled(false);
      MMKVStorage.deleteItem(PIN_CODE_ATTEMPTS);
      onSignedOut();
      if (!isLoggedOut) await reloadApp();
    },
    [client, store, setIsPinEnabled, setIsBiometricAuthEnabled],
  );
}

function isDoneInTime(logout: Promise<unknown>): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(false), LONGEST_LOGOUT_MS);
    logout
      .then(() => resolve(true))
      .catch((error) => {
        logFailure(error);
        resolve(false);
      })
      .finally(() => clearTimeout(timer));
  });
}

function attempt(step: () => void): void {
  try {
    step();
  } catch (error) {
    logFailure(error);
  }
}

const logFailure = (error: unknown) => console.error('Signing out failed in part:', describeError(error));
