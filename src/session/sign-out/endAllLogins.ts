import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { forgetLogins } from './forgetLogins';
import { logOut } from './logOut';

/** Logs out and removes all saved logins from the device. The client can't be used afterwards: reload the app. */
export async function endAllLogins(client: ZolvantClient): Promise<void> {
  await logOut(client);
  // A session that is just being restored would be stored again
  client.clean();
  forgetLogins();
}
