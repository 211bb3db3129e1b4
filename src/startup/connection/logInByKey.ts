import type { Renewal } from '../../api-client/auth/SessionConnection';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { isCredentialsRefusal, isZolvantError } from '../../api-client/connection/apiErrors';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey';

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
