import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import type { SessionInfo } from '../../api-client/storage/sessionTypes.ts';
import { API_KEY_PREFIX } from '../../api-client/storage/storageKeys.ts';
import { deleteApiKey } from '../../api-client/storage/storedApiKey.ts';
import { secureStore } from '../../platform/secure-store/secureStore';

const accountsOf = ({ userId, mainUserId = userId }: SessionInfo) => [userId, mainUserId];

/** Removes all from the device that leads into a saved login. The exchange doesn't hear of it. */
export function forgetLogin(name: string): void {
  const login = mobileSessionsManager.getSessionInfoAndData(name)?.info;
  void mobileSessionsManager.removeSessionData(name);
  const inUse = mobileSessionsManager.getActiveSessionsInfo().flatMap(accountsOf);
  for (const userId of login ? accountsOf(login) : []) {
    if (inUse.includes(userId)) continue;
    deleteApiKey(userId);
    // Older builds kept the keys in the phone's keychain
    secureStore.deleteItem(API_KEY_PREFIX + userId).catch(() => {});
  }
}
