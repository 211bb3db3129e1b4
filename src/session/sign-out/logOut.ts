import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { forgetKeys } from './forgetKeys';
import { unsubscribePushNotifications } from './unsubscribePushNotifications';

/**
 * Ends the current login, at the exchange too if it can be reached, and deletes it and its API key from the device.
 * Never rejects; takes 8 s at most.
 */
export async function logOut(client: ZolvantClient): Promise<void> {
  await unsubscribePushNotifications(client);
  const { hasUser, sessionName } = client.mainConnection;
  const own = hasUser
    ? mobileSessionsManager.findLogin(sessionName)
    : mobileSessionsManager.getActiveSessionsInfo().find(({ isCurrent }) => isCurrent);
  if (own) forgetKeys(own.name);
  // If it is a newer login, the next start would open it
  if (own && hasUser && own.name !== sessionName) await mobileSessionsManager.removeSessionData(own.name);
  await client.logout();
}
