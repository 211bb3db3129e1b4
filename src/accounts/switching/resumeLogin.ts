import type { Renewal } from '../../api-client/auth/SessionConnection';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { SessionInfoRecord } from '../../api-client/storage/sessionTypes';
import { logInByKey } from '../../startup/connection/logInByKey';
import { storedKeyOf } from '../../startup/connection/storedKeyOf';

/**
 * Logs a client in with a saved login: with its session, or else with the account's API key. The client must be on the
 * login's network.
 */
export async function resumeLogin(
  client: ZolvantClient,
  { name, userId, mainUserId = userId }: SessionInfoRecord,
): Promise<Renewal> {
  const { sessionRestored, sessionRecreated, isUndecided } = await client.restoreSession(name);
  if (sessionRestored || sessionRecreated) return 'renewed';
  if (isUndecided || !client.mainConnection.isOpen) return 'undecided';
  // For a login that switched to a subaccount, the key is that of the main account
  const key = await storedKeyOf(mainUserId);
  return key ? logInByKey(client, key) : 'refused';
}
