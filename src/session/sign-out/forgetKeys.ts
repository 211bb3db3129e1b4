import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import type { SessionInfo } from '../../api-client/storage/sessionTypes';
import { API_KEY_PREFIX } from '../../api-client/storage/storageKeys';
import { deleteApiKey } from '../../api-client/storage/storedApiKey';
import { secureStore } from '../../platform/secure-store/secureStore';

const accountsOf = ({ userId, mainUserId = userId }: SessionInfo) => [userId, mainUserId];

/** Deletes the API keys of a saved login, except those that another saved login uses. */
export function forgetKeys(name: string): void {
  const login = mobileSessionsManager.getSessionInfoAndData(name)?.info;
  const others = mobileSessionsManager.getActiveSessionsInfo().filter((other) => other.name !== name);
  const inUse = others.flatMap(accountsOf);
  for (const userId of login ? accountsOf(login) : []) {
    if (inUse.includes(userId)) continue;
    deleteApiKey(userId);
    // Older builds kept the keys in the phone's keychain
    secureStore.deleteItem(API_KEY_PREFIX + userId).catch(() => {});
  }
}
