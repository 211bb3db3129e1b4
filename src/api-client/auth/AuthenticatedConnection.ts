import { describeError, errorReason, isCredentialsRefusal } from '../connection/apiErrors.ts';
import type { ConnectionDetails, RequestFailure } from '../connection/connectionTypes.ts';
import { shortUniqueID } from '../connection/shortUniqueID.ts';
import type { StoredSession } from '../storage/sessionTypes.ts';
import type { JsonRpcError } from '../types/errors.ts';
import type { TokenSetRecord } from '../types/tokens.ts';
import type { AuthCallbacks, AuthPlugins, RestoreResult } from './authTypes.ts';
import { Deferred } from './Deferred.ts';
import { LoginConnection } from './LoginConnection.ts';
import { REFRESH_TIMER, type Renewal, timeLeftMs } from './SessionConnection.ts';

const UNAUTHORIZED = 13009;
const SHORTEST_TIME_LEFT_MS = 60_000;
const LOGOUT_TIMER = 'logout';
/** Close reasons that also end the session. iPhones report a plain break as "Stream end encountered". */
const SESSION_END_REASONS = ['logout', 'session_drop'];

/** The client's main connection: logs in and out, and restores the stored session after every reconnect. */
export class AuthenticatedConnection extends LoginConnection {
  logoutDeferred = new Deferred<true>();
  /** How long the exchange may take to end a session and close the connection. After that, the app closes it. */
  logoutTimeoutMs = 5_000;
  private restoring: Promise<RestoreResult> | undefined;

  override init(setup: {
    callbacks: AuthCallbacks;
    getConnectionDetails: () => Promise<ConnectionDetails>;
    plugins: AuthPlugins;
  }): void {
    const { callbacks, getConnectionDetails, plugins } = setup;
    this.getConnectionDetails = getConnectionDetails;
    this.originalAuthConCallbacks = callbacks;
    this.sessionsManager = plugins.sessionsManager;
    // Tokens must never be sent to the other network
    if (plugins.isTest !== this.isTest) {
      this.sessionName = '';
      this.ownTokens = undefined;
      this.user = null;
    }
    this.isTest = plugins.isTest;
    if (plugins.randomBytes) this.randomBytes = plugins.randomBytes;
    if (plugins.takeTurns) this.takeTurns = plugins.takeTurns;
    if (plugins.renewals) this.renewals = plugins.renewals;
    this.callbacks = {
      ...callbacks,
      onDisconnect: (details, reason) => this.onDisconnectCallback(details, reason),
      onRequestError: (failure) => this.onRequestError(failure),
    };
  }

  /** Restores the named session, or the device's current one. Never rejects. */
  restoreSession(sessionName?: string): Promise<RestoreResult> {
    this.log('restoreSession()');
    // After a break, the previous one may still wait for its turn to refresh the tokens
    this.restoring = Promise.resolve(this.restoring).then(() => this.doRestoreSession(sessionName));
    return this.restoring;
  }

  private async doRestoreSession(sessionName?: string): Promise<RestoreResult> {
    let held = this.authData;
    const [candidate, latest] = await this.readStoredSessions(sessionName);
    let outcome: Renewal | undefined;
    // A user who has been here all along must not be logged out by a long break: `restore` refreshes expired tokens
    if (candidate && (this.hasUser || isAlive(candidate)) && !this.hasNewerLogin(held)) {
      held = null;
      outcome = await this.restore(candidate);
      if (outcome === 'renewed') return { sessionRestored: true, sessionRecreated: false, error: '' };
    }
    if (latest && outcome !== 'undecided' && !this.hasNewerLogin(held) && (await this.recreate(latest))) {
      return { sessionRestored: false, sessionRecreated: true, error: '' };
    }
    const error = 'no session to restore nor recreate or invalid refresh_token';
    const isUndecided = outcome === 'undecided' && !this.hasNewerLogin(null) && !this.loggingOut;
    return { sessionRestored: false, sessionRecreated: false, error, ...(isUndecided && { isUndecided }) };
  }

  /** Gets tokens for a new session with the refresh token of an older one. */
  async forkTokens(refresh_token: string, session_name = shortUniqueID()): Promise<TokenSetRecord> {
    this.log('forkTokens()');
    await this.tryOrLog(() => this.sessionsManager.removeExpiredSessionsData());
    return this.sendMessage('public/fork_token', { session_name, refresh_token });
  }

  /**
   * Deletes the session from the device at once, then ends it at the exchange. Resolves when the connection no longer
   * uses it. Overlapping calls share one logout.
   */
  logout(): Promise<true> {
    if (!this.loggingOut) {
      const deferred = new Deferred<true>();
      this.loggingOut = deferred.promise;
      this.logoutDeferred = deferred;
      void this.doLogout().finally(() => {
        this.loggingOut = undefined;
        deferred.resolve(true);
      });
    }
    return this.loggingOut;
  }

  async doLogout(): Promise<void> {
    const { promise } = this.logoutDeferred;
    this.timer.clear(REFRESH_TIMER);
    const ownName = this.user ? this.sessionName : '';
    const forgotten = this.forgetSession(ownName);
    this.endUser('logout');
    const session_names = await forgotten;
    if (!this.isOpen) return;
    // From here on, any close completes the logout
    this.timer.set(LOGOUT_TIMER, 'timeout', () => this.reopen('logout'), this.logoutTimeoutMs);
    // A session that is just being restored would outlive the logout
    if (this.restoring) {
      await Promise.race([this.restoring, promise]);
      await this.forgetSession(ownName);
    }
    if (this.authData) {
      // Errors are suppressed: if the session has ended already, it must not be recovered now
      const request = this.sendMessage('private/logout', { session_names }, { timeout: 0, suppressError: true });
      // The exchange closes the connection after its answer
      request.catch(() => this.reopen('logout'));
      await promise;
    }
    this.timer.clear(LOGOUT_TIMER);
  }

  onDisconnectCallback(details: ConnectionDetails, reason: string): void {
    this.log(`onDisconnectCallback() ${reason}`);
    this.clearAuthData();
    this.notify('onDisconnect', () => this.originalAuthConCallbacks.onDisconnect?.(details, reason));
    this.logoutDeferred.resolve(true);
    const isKept = reason === 'session_drop' && this.originalAuthConCallbacks.canLogInAgain?.();
    if (SESSION_END_REASONS.includes(reason) && !isKept) this.endUser(reason);
  }

  onRequestError({ message, response }: RequestFailure): void {
    const { details } = this;
    if (response.error.code === UNAUTHORIZED) void this.onUnauthorized(details, response.error);
    this.notify('onRequestError', () => {
      return this.originalAuthConCallbacks.onRequestError?.({ message, response, details });
    });
  }

  async onUnauthorized(details: ConnectionDetails | undefined, error: JsonRpcError): Promise<void> {
    const refused = this.authData;
    const answer = await this.runCallback('onUnauthorizedError', () => {
      return this.originalAuthConCallbacks.onUnauthorized?.(details, error);
    });
    // The error says nothing about a session that has started since
    if (!answer?.stayLoggedIn && this.authData === refused) await this.logoutOnUnauthorized(error);
  }

  /** Ends a session that the exchange no longer knows. The connection stays open without one. */
  async logoutOnUnauthorized(error: JsonRpcError): Promise<void> {
    const reason = errorReason(error);
    this.log(`logoutOnUnauthorized() ${reason ?? '-'}`);
    if (reason === 'session_not_found' || reason === 'invalid_token') await this.endSession();
  }

  /** Ends the session on the device only, without a request to the exchange. */
  async endSession(): Promise<void> {
    await this.tryOrLog(async () => {
      const stored = await this.readSession(this.sessionName);
      // Another page may have refreshed the session or switched it to another account
      const isOurs = !stored || stored[1].access_token === this.ownTokens?.access_token;
      if (isOurs) await this.sessionsManager.removeSessionData(this.sessionName);
    });
    this.endUser();
    if (this.authData) this.reopen('unauthorized');
  }

  protected override mustWait(method: string): boolean {
    if (method === 'private/logout') return false;
    return super.mustWait(method) || (this.loggingOut !== undefined && method.includes('private'));
  }

  /** During a logout, new tokens must not be stored, or the next start would restore the session. */
  protected override isStillInUse(tokens: TokenSetRecord | null): boolean {
    return !this.loggingOut && super.isStillInUse(tokens);
  }

  /**
   * Deletes this page's own session, or without one the device's current session. Resolves the names of the sessions to
   * end at the exchange.
   */
  private async forgetSession(ownName: string): Promise<string[]> {
    const current = await this.tryOrLog(() => this.sessionsManager.getCurrentSessionData());
    if (ownName && current?.[0] !== ownName) {
      await this.tryOrLog(() => this.sessionsManager.removeSessionData(ownName));
      return [ownName];
    }
    const names = await this.tryOrLog(() => this.sessionsManager.getSessionIdsToInvalidate());
    await this.tryOrLog(() => this.sessionsManager.removeSessionsData());
    return names ?? [];
  }

  private async readStoredSessions(name?: string): Promise<(StoredSession | null | undefined)[]> {
    const { sessionsManager } = this;
    const read = async (load: () => Promise<StoredSession | null>) => {
      const session = await load();
      // Tokens must never be sent to the other network
      return session && (await sessionsManager.isSessionOfNetwork(session[0], this.isTest)) ? session : null;
    };
    return [
      await this.tryOrLog(() =>
        read(() => (name ? sessionsManager.getSessionDataByName(name) : this.readOwnSession())),
      ),
      await this.tryOrLog(() => read(() => sessionsManager.getLatestSessionData())),
    ];
  }

  /**
   * The device's current session, on the first connection. After that, a page keeps its own session, or none after a
   * logout, whatever other pages have stored: a newer login of the same user, for example, deletes the older one.
   */
  private async readOwnSession(): Promise<StoredSession | null> {
    const { sessionName } = this;
    if (!sessionName) return this.sessionsManager.getCurrentSessionData();
    const isKept = this.user !== null || (await this.readStoredTokens()) !== null;
    const tokens = isKept && (await this.readLatestTokens());
    return tokens ? [sessionName, tokens] : null;
  }

  /** Restores a stored session. If its access token is refused, it tries once more with refreshed tokens. */
  private async restore([name, tokens]: StoredSession): Promise<Renewal> {
    if (this.user && name !== this.sessionName) this.endUser();
    // From here on the connection belongs to this session, so that a refusal ends the right one
    this.clearAuthData();
    this.sessionName = name;
    this.ownTokens = tokens;
    try {
      await this.handleTokens(tokens, { isSameUser: true });
      return 'renewed';
    } catch (refusal) {
      if (!isCredentialsRefusal(refusal)) return 'undecided';
      try {
        const granted = await this.getNewTokens(tokens);
        if (this.hasNewerLogin(null)) return 'undecided';
        const renewed = { ...granted, accountId: tokens.accountId };
        await this.storeTokens(renewed, name);
        await this.handleTokens(renewed, { isSameUser: true });
        return 'renewed';
      } catch (error) {
        if (!isCredentialsRefusal(error)) return 'undecided';
        const message = { method: 'public/bind_access_token', params: { access_token: tokens.access_token } };
        if (!this.hasNewerLogin(null)) this.onRequestError({ message, response: { error: refusal } });
        return 'refused';
      }
    }
  }

  /** Whether a login has started or finished meanwhile. It is newer than any stored session. */
  private hasNewerLogin(heldBefore: TokenSetRecord | null): boolean {
    return this.authData !== heldBefore || this.loginsUnderWay > 0;
  }

  private async recreate([, { refresh_token }]: StoredSession): Promise<boolean> {
    const name = shortUniqueID();
    const isRecreated = await this.tryOrLog(async () => {
      await this.handleTokens(await this.forkTokens(refresh_token, name), {
        sessionNameToSet: name,
        isSameUser: true,
      });
      return true;
    });
    return isRecreated ?? false;
  }

  /** Runs a step whose failure is only logged. */
  private async tryOrLog<Result>(step: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await step();
    } catch (error) {
      console.error(`A step with the stored session failed: ${describeError(error)}`);
      return undefined;
    }
  }
}

function isAlive([, tokens]: StoredSession): boolean {
  return !tokens.creationTimestamp || timeLeftMs(tokens) > SHORTEST_TIME_LEFT_MS;
}
