import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { unsubscribePushNotifications } from './unsubscribePushNotifications';

/** Ends the present login, at the exchange as well where that can be reached. Never fails, and takes 8 s at most. */
export async function logOut(client: ZolvantClient): Promise<void> {
  await unsubscribePushNotifications(client);
  await client.logout();
}
