import { MMKVStorage } from '../api-client/storage/MMKVStorage';
import { migrateLegacyStorage } from '../api-client/storage/migrateLegacyStorage';
import { secureStore } from '../platform/secure-store/secureStore';
import { openStores } from '../platform/storage/openStores';

/** Must have finished before anything reads a stored value. */
export async function openStorage(): Promise<void> {
  MMKVStorage.open(await openStores());
  await migrateLegacyStorage(secureStore);
}
