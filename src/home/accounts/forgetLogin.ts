import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { API_KEY_PREFIX } from '../../api-client/storage/storageKeys.ts';
import { deleteApiKey } from '../../api-client/storage/storedApiKey.ts';
import { secureStore } from '../../platform/secure-store/secureStore';

/** Removes all from the device that leads into a saved login. The exchange doesn't hear of it. */
export function forgetLogin(name: string): void {
  const userId = mobileSessionsManager.getSessionInfoAndData(name)?.info.userId;
  void mobileSessionsManager.removeSessionData(name);
  const isShared = mobileSessionsManager.getActiveSessionsInfo().some((login) => login.userId === userId);
  if (userId === undefined || isShared) return;
  deleteApiKey(userId);
  // Older builds kept the keys in the phone's keychain
  secureStore.deleteItem(API_KEY_PREFIX + userId).catch(() => {});
}
