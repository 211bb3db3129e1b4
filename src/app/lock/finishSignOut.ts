import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import {
  BIOMETRIC_AUTH_ENABLED_STORAGE_KEY,
  LOGINS_TO_FORGET,
  PIN_CODE_STORAGE_KEY,
  PIN_ENABLED_STORAGE_KEY,
} from '../../api-client/storage/storageKeys';
import { forgetLogins } from '../../session/sign-out/forgetLogins';
import { isStorageMigrated } from '../../startup/migration/runStorageMigration';
import { hasAttemptsLeft, readPin } from './storedPin';

/**
 * Finishes an interrupted sign-out. To be called at the start, before anything reads a login. A sign-out deletes the
 * PIN first and turns the lock off last, so a lock without a PIN means that it was interrupted. The same state results
 * from restoring a phone from a backup, which doesn't include the encrypted store.
 */
export function finishSignOut(): void {
  if (MMKVStorage.hasSecrets && MMKVStorage.containsKey(LOGINS_TO_FORGET)) forgetLogins();
  const hasLock = MMKVStorage.getItem(PIN_ENABLED_STORAGE_KEY) === 'true';
  // If the PIN couldn't be read now, it may still be there at the next start
  if (!hasLock || !MMKVStorage.hasSecrets || !isStorageMigrated()) return;
  if (readPin() && hasAttemptsLeft()) return;
  MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
  forgetLogins();
  // The count of wrong PINs stays, to explain the sign-out to the user
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'false');
  MMKVStorage.setItem(BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, 'false');
}
