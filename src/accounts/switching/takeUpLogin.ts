import type { Renewal } from '../../api-client/auth/SessionConnection.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import type { SessionInfoRecord } from '../../api-client/storage/sessionTypes.ts';
import { logInByKey } from '../../startup/connection/logInByKey';
import { storedKeyOf } from '../../startup/connection/storedKeyOf';

/** Logs a client of the right network in to a saved login, with its session or the API key that the device keeps. */
export async function takeUpLogin(
  client: ZolvantClient,
  { name, userId, mainUserId = userId }: SessionInfoRecord,
): Promise<Renewal> {
  const { sessionRestored, sessionRecreated, isUndecided } = await client.restoreSession(name);
  if (sessionRestored || sessionRecreated) return 'renewed';
  if (isUndecided || !client.mainConnection.isOpen) return 'undecided';
  // A login that has gone to a subaccount goes on with its main account
  const key = await storedKeyOf(mainUserId);
  return key ? logInByKey(client, key) : 'refused';
}
