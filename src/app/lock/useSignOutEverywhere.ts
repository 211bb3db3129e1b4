import { useCallback } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys.ts';
import { useSetting } from '../../config/useSetting';
import { reloadApp } from '../../platform/reload/reloadApp';
import { useAppStore } from '../../store/hooks';
import { isConnectedSelector } from '../../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { userActions } from '../../store/user/userSlice';
import { forgetLogins } from './forgetLogins';
import { endAttempts, forgetWrongPins } from './storedPin';

const LONGEST_LOGOUT_MS = 5_000;

/**
 * Ends every login of this device and takes the lock off. The device forgets them whether or not the exchange can be
 * told. The PIN goes first and the lock last, so that `finishSignOut` can tell a sign-out that was cut short.
 */
export function useSignOutEverywhere(): (onSignedOut: () => void) => Promise<void> {
  const client = useZolvantClient();
  const store = useAppStore();
  const [, setIsPinEnabled] = useSetting('pinEnabled');
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');

  return useCallback(
    async (onSignedOut) => {
      MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
      // Without tokens, the login of a known user may just be coming back
      const state = store.getState();
      const isSettled = Boolean(client.getAuthData()) || (isConnectedSelector(state) && !isLoggedInSelector(state));
      const isLoggedOut = (await isDoneInTime(client.logout())) && isSettled;
      // Nothing that is still under way may store a session again
      if (!isLoggedOut) client.clean();

      forgetLogins();
      store.dispatch(userActions.clearUserData());
      if (MMKVStorage.hasSecrets) {
        setIsPinEnabled(false);
        setIsBiometricAuthEnabled(false);
        // A reload takes the words about them away, which the next start then repeats
        if (isLoggedOut) forgetWrongPins();
      } else {
        // The logins that can't be read now are forgotten at the next start
        endAttempts();
      }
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
        console.error('The logout failed:', describeError(error));
        resolve(false);
      })
      .finally(() => clearTimeout(timer));
  });
}
