import { useCallback } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { useSetting } from '../../config/useSetting';
import { reloadApp } from '../../platform/reload/reloadApp';
import { endAllLogins } from '../../session/sign-out/endAllLogins';
import { forgetWrongPins, hasAttemptsLeft } from './storedPin';

/**
 * Logs out all accounts on this device, turns the lock off and restarts the app. The PIN is deleted first and the lock
 * turned off last, so that `finishSignOut` recognises an interrupted sign-out. Resolves to false if the
 * restart fails.
 */
export function useSignOutEverywhere(): () => Promise<boolean> {
  const client = useZolvantClient();
  const [, setIsPinEnabled] = useSetting('pinEnabled');
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');

  return useCallback(async () => {
    MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
    await endAllLogins(client);
    setIsPinEnabled(false);
    setIsBiometricAuthEnabled(false);
    // After three wrong PINs the count stays, to explain the sign-out again, since the reload removes the toast
    if (hasAttemptsLeft()) forgetWrongPins();
    return reloadApp();
  }, [client, setIsPinEnabled, setIsBiometricAuthEnabled]);
}
