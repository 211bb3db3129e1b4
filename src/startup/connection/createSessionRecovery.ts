import type { Renewal } from '../../api-client/auth/SessionConnection';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey';
import { logInByKey } from './logInByKey';
import { storedKeyOf } from './storedKeyOf';

/** For this long after a recovery, errors are taken for late answers to requests of the old session. */
const LATE_ANSWERS_MS = 10_000;

export type SessionRecovery = {
  /**
   * Logs in again with the account's stored API key or, without one, refreshes the session's tokens. Overlapping calls
   * share one attempt. Only "refused" means that the session is lost for good.
   */
  recover: () => Promise<Renewal>;
  /** Resolves when no attempt is in progress. */
  settled: () => Promise<unknown>;
};

export function createSessionRecovery(
  client: ZolvantClient,
  isTest: boolean,
  setIsLoggingIn: (isLoggingIn: boolean) => void,
  getUserId: () => number,
): SessionRecovery {
  const { mainConnection } = client;
  let attempt: Promise<Renewal> | undefined;
  let recoveredAt = Number.NEGATIVE_INFINITY;

  async function findKey(name: string | undefined): Promise<StoredApiKey | null> {
    // A key must never be sent to the other network
    if (!name || !(await mobileSessionsManager.isSessionOfNetwork(name, isTest))) return null;
    // Another page may have replaced the stored login, or switched it to another account
    const userId = getUserId() || mobileSessionsManager.getSessionInfoAndData(name)?.info.userId;
    return userId ? storedKeyOf(userId) : null;
  }

  async function logIn(key: StoredApiKey): Promise<Renewal> {
    setIsLoggingIn(true);
    const renewal = await logInByKey(client, key, { isSameUser: true });
    // After a successful login, the loading of the user's data resets it
    if (!client.getAuthData()) setIsLoggingIn(false);
    return renewal;
  }

  async function tryOnce(): Promise<Renewal> {
    const lost = client.getAuthData();
    if (lost && performance.now() - recoveredAt < LATE_ANSWERS_MS) return 'renewed';
    if (await mainConnection.isRenewedElsewhere()) {
      mainConnection.reopen('session_renewed');
      return 'undecided';
    }
    // Another page of the app may have made a different login current, which only a page without one may enter
    const name = mainConnection.sessionName || (await mobileSessionsManager.getCurrentSessionData())?.[0];
    if (!name && !mainConnection.hasUser) return 'undecided';
    const key = await findKey(name);
    const renewal = await (key ? logIn(key) : mainConnection.recoverSession());
    if (renewal === 'renewed') recoveredAt = performance.now();
    // After a break, or a login or logout meanwhile, the result says nothing about the session
    else if (client.getAuthData() !== lost || !mainConnection.isOpen) return 'undecided';
    else if (renewal === 'undecided') mainConnection.reopen('session_undecided');
    return renewal;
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
