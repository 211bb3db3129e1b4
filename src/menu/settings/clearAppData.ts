import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { reloadApp } from '../../platform/reload/reloadApp';
import { deleteSharedPictures } from '../../platform/sharing/deleteSharedPictures';
import { memoryStore } from '../../platform/storage/memoryStore';
import { endAllLogins } from '../../session/sign-out/endAllLogins';
import { forgetLogins } from '../../session/sign-out/forgetLogins';
import { deleteOldSettings, markStorageMigrated } from '../../startup/migration/runStorageMigration';

/** Logs out, deletes all data of the app, and restarts it. */
export async function clearAppData(client: ZolvantClient): Promise<void> {
  await endAllLogins(client);
  await deleteOldSettings();
  deleteSharedPictures();
  MMKVStorage.clearAll();
  // Restores the flags that keep older builds' data from being imported again
  forgetLogins();
  markStorageMigrated();
  // Screens may still write before the restart: keep that off the device
  MMKVStorage.open({ plain: memoryStore(), encrypted: memoryStore() });
  await reloadApp();
}
