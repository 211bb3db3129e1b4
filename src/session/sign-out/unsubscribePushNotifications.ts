import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { describeError } from '../../api-client/connection/apiErrors';
import { buildSettings } from '../../config/buildSettings';
import { withTimeout } from '../../live/withTimeout';
import { openPush } from '../../platform/push/openPush';
import { pushRegistration } from '../pushRegistration';

const LONGEST_MS = 3_000;
/** Fails without a toast, and never waits for a connection: it would end the notifications of the next user. */
const AT_ONCE = { longestWaitMs: 0, suppressError: true };

/**
 * Ends the user's push notifications on this device. Never rejects; takes three seconds at most and sends nothing after
 * that.
 */
export async function unsubscribePushNotifications({ mainConnection, send }: ZolvantClient): Promise<void> {
  const push = openPush(buildSettings.pushProjectId);
  if (!push || !mainConnection.isOpen || !mainConnection.getAuthData()) return;
  let isOver = false;

  const unsubscribe = async () => {
    const [token] = await Promise.all([push.readToken(), pushRegistration.settled()]);
    if (isOver) return;
    const registered = await send('private/push/get_expo_tokens', undefined, AT_ONCE);
    if (isOver || !registered?.some((entry) => entry.token === token)) return;
    await send('private/push/unregister_expo_token', { token }, AT_ONCE);
  };

  const logFailure = (error: unknown) => console.info('The push token was not removed:', describeError(error));
  await withTimeout(LONGEST_MS, unsubscribe().catch(logFailure));
  isOver = true;
}
