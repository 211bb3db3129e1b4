import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { API_KEY_PREFIX } from '../../api-client/storage/storageKeys';
import { readApiKey, type StoredApiKey } from '../../api-client/storage/storedApiKey';
import { secureStore } from '../../platform/secure-store/secureStore';

/**
 * The API key with which the account last logged in. Moves it from the phone's keychain, where older builds stored it.
 * Never rejects.
 */
export async function storedKeyOf(userId: number): Promise<StoredApiKey | null> {
  const entry = API_KEY_PREFIX + userId;
  if (!MMKVStorage.containsKey(entry, true)) {
    // While the keychain can't be read, the session must be able to continue without a key
    const older = await secureStore.getItem(entry).catch(() => null);
    if (older && MMKVStorage.setItem(entry, older, true)) await secureStore.deleteItem(entry).catch(() => {});
  }
  return readApiKey(userId);
}
