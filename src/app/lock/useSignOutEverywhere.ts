import { useCallback } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys.ts';
import { useSetting } from '../../config/useSetting';
import { reloadApp } from '../../platform/reload/reloadApp';
import { endAllLogins } from '../../session/sign-out/endAllLogins';
import { endAttempts, forgetWrongPins, hasAttemptsLeft } from './storedPin';

/**
 * Ends every login of this device, takes the lock off and starts the app again. The PIN goes first and the lock last, so
 * that `finishSignOut` recognises a sign-out that was cut short.
 */
export function useSignOutEverywhere(): () => Promise<void> {
  const client = useZolvantClient();
  const [, setIsPinEnabled] = useSetting('pinEnabled');
  const [, setIsBiometricAuthEnabled] = useSetting('biometricAuthEnabled');

  return useCallback(async () => {
    MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
    await endAllLogins(client);
    if (MMKVStorage.hasSecrets) {
      setIsPinEnabled(false);
      setIsBiometricAuthEnabled(false);
      // Three of them are explained once more, since the reload takes the toast away
      if (hasAttemptsLeft()) forgetWrongPins();
    } else {
      // The next start forgets the logins that can't be read now
      endAttempts();
    }
    await reloadApp();
  }, [client, setIsPinEnabled, setIsBiometricAuthEnabled]);
}
