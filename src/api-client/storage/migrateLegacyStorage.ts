import type { SecureStore } from '../../platform/secure-store/SecureStore.types.ts';
import { MMKVStorage } from './MMKVStorage.ts';
import {
  ACTIVE_SESSIONS_KEY,
  CURRENT_SESSION_KEY,
  mobileSessionsManager,
  sessionDataKey,
  sessionInfoKey,
} from './MobileSessionsManager.ts';

const MIGRATED_KEY = 'zolvant.sessionManager.migratedToMMKV';

/**
 * Moves the saved logins of an earlier version out of the phone's keychain, once. The old copies go only when all of
 * them have arrived, so a start that is cut short loses none; a failure leaves the rest to the next start.
 */
export async function migrateLegacyStorage(secureStore: SecureStore): Promise<void> {
  if (MMKVStorage.containsKey(MIGRATED_KEY, true)) return;
  try {
    const list = await secureStore.getItem(ACTIVE_SESSIONS_KEY);
    const names = list ? (JSON.parse(list) as string[]) : [];
    const keys = [...names.flatMap((name) => [sessionInfoKey(name), sessionDataKey(name)]), CURRENT_SESSION_KEY];
    for (const key of keys) {
      const value = await secureStore.getItem(key);
      // A login since a move that failed is the newer one
      if (value !== null && !MMKVStorage.containsKey(key, true)) MMKVStorage.setItem(key, value, true);
    }
    for (const name of names) mobileSessionsManager.addActiveSession(name);
    MMKVStorage.setItem(MIGRATED_KEY, '1', true);
    for (const key of [...keys, ACTIVE_SESSIONS_KEY]) await secureStore.deleteItem(key).catch(() => {});
  } catch (error) {
    console.warn('MobileSessionsManager migration failed', error);
  }
}
