import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { forgetLogins } from './forgetLogins';
import { logOut } from './logOut';

/** Logs out, and forgets all other logins of this device. The client is of no use afterwards: the app has to reload. */
export async function endAllLogins(client: ZolvantClient): Promise<void> {
  await logOut(client);
  // A login that is just coming back would store its session again
  client.clean();
  forgetLogins();
}
