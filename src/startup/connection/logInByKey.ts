import type { Renewal } from '../../api-client/auth/SessionConnection.ts';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { isCredentialsRefusal, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey.ts';

/** Logs in with a stored API key. Only "refused" means that the key no longer works. */
export async function logInByKey(
  client: ZolvantClient,
  { accessKey, accessSecret }: StoredApiKey,
  options?: { isSameUser: boolean },
): Promise<Renewal> {
  try {
    await client.loginByApiKey({ client_id: accessKey, client_secret: accessSecret }, options);
    return 'renewed';
  } catch (error) {
    // An error that isn't an API error means that the key has too few scopes
    return isCredentialsRefusal(error) || !isZolvantError(error) ? 'refused' : 'undecided';
  }
}
