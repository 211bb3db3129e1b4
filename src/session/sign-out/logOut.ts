import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import type { SavedLogin } from '../../api-client/storage/sessionTypes';
import { forgetKeys } from './forgetKeys';
import { unsubscribePushNotifications } from './unsubscribePushNotifications';

/**
 * Ends the current login, at the exchange too if it can be reached, and deletes it and its API key from the device.
 * Never rejects; takes 8 s at most.
 */
export async function logOut(client: ZolvantClient): Promise<void> {
  await unsubscribePushNotifications(client);
  const { hasUser, sessionName } = client.mainConnection;
  // Another page may have made another login the device's current one
  const isOwn = ({ name, isCurrent }: SavedLogin) => (hasUser ? name === sessionName : isCurrent);
  const own = mobileSessionsManager.getActiveSessionsInfo().find(isOwn);
  if (own) forgetKeys(own.name);
  await client.logout();
}
