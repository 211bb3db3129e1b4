import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey.ts';
import { storedKeyOf } from './storedKeyOf';

export type SessionRecovery = {
  /**
   * Logs in again with the account's stored API key, or renews the session where there is none. Overlapping calls share
   * one attempt. False when there was a session that is lost for good.
   */
  recover: () => Promise<boolean>;
  /** Resolves once no attempt is under way. */
  settled: () => Promise<unknown>;
};

export function createSessionRecovery(
  client: ZolvantClient,
  isTest: boolean,
  { isLoggedIn, setIsLoggingIn }: { isLoggedIn: () => boolean; setIsLoggingIn: (isLoggingIn: boolean) => void },
): SessionRecovery {
  let attempt: Promise<boolean> | undefined;

  async function findKey(name: string | undefined): Promise<StoredApiKey | null> {
    // a key of the other network must not be shown to this one
    if (!name || !(await mobileSessionsManager.isSessionOfNetwork(name, isTest))) return null;
    const userId = mobileSessionsManager.getSessionInfoAndData(name)?.info.userId;
    return userId ? storedKeyOf(userId) : null;
  }

  async function logIn({ accessKey, accessSecret }: StoredApiKey): Promise<boolean> {
    setIsLoggingIn(true);
    try {
      await client.loginByApiKey({ client_id: accessKey, client_secret: accessSecret });
      return true;
    } catch {
      setIsLoggingIn(false);
      return false;
    }
  }

  async function tryOnce(): Promise<boolean> {
    const lost = client.getAuthData();
    const [name] = (await mobileSessionsManager.getCurrentSessionData()) ?? [];
    if (!name && !isLoggedIn()) return true;
    const key = await findKey(name);
    const isBack = key ? await logIn(key) : await client.mainConnection.refreshSession();
    // a line that broke says nothing about the session, and the user may have logged in meanwhile
    return isBack || client.getAuthData() !== lost || !client.mainConnection.isOpen;
  }

  return {
    recover: () => {
      attempt ??= tryOnce().finally(() => {
        attempt = undefined;
      });
      return attempt;
    },
    settled: async () => attempt,
  };
}
