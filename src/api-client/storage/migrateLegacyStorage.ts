import type { SecureStore } from '../../platform/secure-store/SecureStore.types.ts';
import { describeError } from '../connection/apiErrors.ts';
import { MMKVStorage } from './MMKVStorage.ts';
import {
  ACTIVE_SESSIONS_KEY,
  CURRENT_SESSION_KEY,
  mobileSessionsManager,
  sessionDataKey,
  sessionInfoKey,
} from './MobileSessionsManager.ts';
import { isTexts, parseStored } from './parseStored.ts';

const MIGRATED_KEY = 'zolvant.sessionManager.migratedToMMKV';

/** Ends the migration. After a sign-out, logins that haven't been moved yet must not come back. */
export const markLegacyLoginsMigrated = () => void MMKVStorage.setItem(MIGRATED_KEY, '1', true);

/**
 * Moves the saved logins of older versions out of the phone's keychain, once. The old copies are deleted only when all
 * logins have been stored, so none is lost if the app is closed meanwhile. After a failure, the next start continues.
 */
export async function migrateLegacyStorage(secureStore: SecureStore): Promise<void> {
  if (!MMKVStorage.hasSecrets || MMKVStorage.containsKey(MIGRATED_KEY, true)) return;
  const keep = (key: string, value: string) => {
    if (!MMKVStorage.setItem(key, value, true)) throw new Error('no room');
  };
  try {
    const current = await secureStore.getItem(CURRENT_SESSION_KEY);
    const list = parseStored<string[]>(await secureStore.getItem(ACTIVE_SESSIONS_KEY), isTexts);
    const names = list ?? (current ? [current] : []);
    const keys = [...names.flatMap((name) => [sessionInfoKey(name), sessionDataKey(name)]), CURRENT_SESSION_KEY];
    for (const key of keys) {
      const value = await secureStore.getItem(key);
      // An entry here is newer: a login after a migration that failed
      if (value !== null && !MMKVStorage.containsKey(key, true)) keep(key, value);
    }
    for (const name of names) mobileSessionsManager.addActiveSession(name);
    keep(MIGRATED_KEY, '1');
    for (const key of [...keys, ACTIVE_SESSIONS_KEY]) await secureStore.deleteItem(key).catch(() => {});
  } catch (error) {
    console.warn('MobileSessionsManager migration failed', describeError(error));
  }
}
