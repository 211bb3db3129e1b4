import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { markLegacyLoginsMigrated } from '../../api-client/storage/migrateLegacyStorage';
import { API_KEY_PREFIX, LOGINS_TO_FORGET } from '../../api-client/storage/storageKeys';
import { deleteAllApiKeys } from '../../api-client/storage/storedApiKey';
import { secureStore } from '../../platform/secure-store/secureStore';
import { markSignOut } from './signOutMark';

/** Deletes all saved logins and API keys from the device. The PIN stays. */
export function forgetLogins(): void {
  // Older builds kept the keys in the phone's keychain
  for (const { userId } of mobileSessionsManager.getActiveSessionsInfo()) {
    secureStore.deleteItem(API_KEY_PREFIX + userId).catch(() => {});
  }
  mobileSessionsManager.removeAllSessionsData();
  deleteAllApiKeys();
  markLegacyLoginsMigrated();
  // If the encrypted store can't be read now, the next start that can read it deletes the rest
  if (MMKVStorage.hasSecrets) MMKVStorage.deleteItem(LOGINS_TO_FORGET);
  else MMKVStorage.setItem(LOGINS_TO_FORGET, 'true');
  markSignOut();
}
