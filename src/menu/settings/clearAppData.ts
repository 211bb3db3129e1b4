import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { reloadApp } from '../../platform/reload/reloadApp';
import { deleteSharedPictures } from '../../platform/sharing/deleteSharedPictures';
import { memoryStore } from '../../platform/storage/memoryStore.ts';
import { endAllLogins } from '../../session/sign-out/endAllLogins';
import { forgetLogins } from '../../session/sign-out/forgetLogins';
import { deleteOldSettings, markStorageMigrated } from '../../startup/migration/runStorageMigration';

/** Logs out, removes all that the app has stored, and starts it again. */
export async function clearAppData(client: ZolvantClient): Promise<void> {
  await endAllLogins(client);
  await deleteOldSettings();
  deleteSharedPictures();
  MMKVStorage.clearAll();
  // The marks that keep older data from coming back have gone, too
  forgetLogins();
  markStorageMigrated();
  // What the screens still write before the reload no longer reaches the device
  MMKVStorage.open({ plain: memoryStore(), encrypted: memoryStore() });
  await reloadApp();
}
