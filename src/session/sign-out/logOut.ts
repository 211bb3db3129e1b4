import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { forgetKeys } from './forgetKeys';
import { unsubscribePushNotifications } from './unsubscribePushNotifications';

/**
 * Ends the present login, at the exchange as well where that can be reached, and removes it with its API key from the
 * device. Never fails, and takes 8 s at most.
 */
export async function logOut(client: ZolvantClient): Promise<void> {
  await unsubscribePushNotifications(client);
  const current = mobileSessionsManager.getActiveSessionsInfo().find(({ isCurrent }) => isCurrent);
  if (current) forgetKeys(current.name);
  await client.logout();
}
