import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import {
  BIOMETRIC_AUTH_ENABLED_STORAGE_KEY,
  LOGINS_TO_FORGET,
  PIN_CODE_STORAGE_KEY,
  PIN_ENABLED_STORAGE_KEY,
} from '../../api-client/storage/storageKeys.ts';
import { forgetLogins } from '../../session/sign-out/forgetLogins';
import { isStorageMigrated } from '../../startup/migration/runStorageMigration';
import { hasAttemptsLeft, readPin } from './storedPin';

/**
 * For the start, before anything reads a login. A sign-out removes the PIN first and takes the lock off last, so a lock
 * without its PIN is what remains of one that was cut short. A phone that was set up from a backup has one, too: its
 * encrypted store stayed behind.
 */
export function finishSignOut(): void {
  if (MMKVStorage.hasSecrets && MMKVStorage.containsKey(LOGINS_TO_FORGET)) forgetLogins();
  const hasLock = MMKVStorage.getItem(PIN_ENABLED_STORAGE_KEY) === 'true';
  // A PIN that could not be read may still be there at the next start
  if (!hasLock || !MMKVStorage.hasSecrets || !isStorageMigrated()) return;
  if (readPin() && hasAttemptsLeft()) return;
  MMKVStorage.deleteItem(PIN_CODE_STORAGE_KEY, true);
  forgetLogins();
  // The wrong PINs stay, to be explained to the user
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'false');
  MMKVStorage.setItem(BIOMETRIC_AUTH_ENABLED_STORAGE_KEY, 'false');
}
