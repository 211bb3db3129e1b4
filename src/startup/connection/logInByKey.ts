import type { Renewal } from '../../api-client/auth/SessionConnection.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { isCredentialsRefusal, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey.ts';

/** Logs in with a key that the device keeps. Only "refused" says that the key is of no use any more. */
export async function logInByKey(
  client: ZolvantClient,
  { accessKey, accessSecret }: StoredApiKey,
  options?: { isSameUser: boolean },
): Promise<Renewal> {
  try {
    await client.loginByApiKey({ client_id: accessKey, client_secret: accessSecret }, options);
    return 'renewed';
  } catch (error) {
    // Errors of the app's own say that the key has too few rights
    return isCredentialsRefusal(error) || !isZolvantError(error) ? 'refused' : 'undecided';
  }
}
