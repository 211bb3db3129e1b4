import {
  describeError,
  errorReason,
  isNoAnswerError,
  isNotSentError,
  isZolvantError,
} from '../connection/apiErrors.ts';
import type { ConnectionDetails, RequestFailure } from '../connection/connectionTypes.ts';
import { shortUniqueID } from '../connection/shortUniqueID.ts';
import type { StoredSession } from '../storage/sessionTypes.ts';
import type { JsonRpcError } from '../types/errors.ts';
import type { TokenSetRecord } from '../types/tokens.ts';
import type { AuthCallbacks, AuthPlugins, RestoreResult } from './authTypes.ts';
import { Deferred } from './Deferred.ts';
import { LoginConnection } from './LoginConnection.ts';
import { REFRESH_TIMER, timeLeftMs } from './SessionConnection.ts';

const UNAUTHORIZED = 13009;
const SHORTEST_TIME_LEFT_MS = 60_000;
const LOGOUT_CLOSE_TIMER = 'logout_close';
/** Reasons of a close that ends the session too. */
const SESSION_END_REASONS = ['logout', 'session_drop', 'Stream end encountered'];

/** The client's main connection: logs in and out, and takes up the device's session again after every opening. */
export class AuthenticatedConnection extends LoginConnection {
  logoutDeferred = new Deferred<true>();
  /** How long the exchange may take to close the connection after a logout. */
  logoutCloseTimeoutMs = 5_000;
  private isTest: boolean | undefined;
  private loggingOut: Promise<true> | undefined;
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
    this.isTest = plugins.isTest;
    if (plugins.randomBytes) this.randomBytes = plugins.randomBytes;
    this.callbacks = {
      ...callbacks,
      onDisconnect: (details, reason) => this.onDisconnectCallback(details, reason),
      onRequestError: (failure) => this.onRequestError(failure),
    };
  }

  /** Binds the named session, or the device's current one. Never fails. */
  restoreSession(sessionName?: string): Promise<RestoreResult> {
    this.log('restoreSession()');
    this.restoring = this.doRestoreSession(sessionName);
    return this.restoring;
  }

  private async doRestoreSession(sessionName?: string): Promise<RestoreResult> {
    let held = this.authData;
    const [candidate, latest] = await this.readStoredSessions(sessionName);
    if (candidate && isAlive(candidate) && !this.isOvertaken(held)) {
      held = null;
      if (await this.restore(candidate)) return { sessionRestored: true, sessionRecreated: false, error: '' };
    }
    if (latest && !this.isOvertaken(held) && (await this.recreate(latest))) {
      return { sessionRestored: false, sessionRecreated: true, error: '' };
    }
    const error = 'no session to restore nor recreate or invalid refresh_token';
    return { sessionRestored: false, sessionRecreated: false, error };
  }

  /** A new session from the refresh token of an older one. */
  async forkTokens(refresh_token: string, session_name = shortUniqueID()): Promise<TokenSetRecord> {
    this.log('forkTokens()');
    await this.tolerate(() => this.sessionsManager.removeExpiredSessionsData());
    return this.sendMessage('public/fork_token', { session_name, refresh_token });
  }

  /** Forgets the session on the device and ends it at the exchange. Overlapping calls share one logout. */
  logout(): Promise<true> {
    this.loggingOut ??= this.doLogout().finally(() => {
      this.loggingOut = undefined;
    });
    return this.loggingOut;
  }

  async doLogout(): Promise<true> {
    this.logoutDeferred = new Deferred();
    // a session that is just coming back would outlive the logout
    await this.restoring;
    this.timer.clear(REFRESH_TIMER);
    const session_names = (await this.tolerate(() => this.sessionsManager.getSessionIdsToInvalidate())) ?? [];
    await this.tolerate(() => this.sessionsManager.removeSessionsData());
    if (!this.authData) return true;
    this.sendMessage('private/logout', { session_names }, { timeout: 0 }).then(
      () => {
        // the exchange closes the line now; if it doesn't, the app does
        this.timer.set(LOGOUT_CLOSE_TIMER, 'timeout', () => this.reopen('logout'), this.logoutCloseTimeoutMs);
        this.notifyLogout('logout');
      },
      (error) => this.logoutDeferred.reject(error),
    );
    return this.logoutDeferred.promise;
  }

  onDisconnectCallback(details: ConnectionDetails, reason: string): void {
    this.log(`onDisconnectCallback() ${reason}`);
    this.clearAuthData();
    this.notify('onDisconnect', () => this.originalAuthConCallbacks.onDisconnect?.(details, reason));
    const isSessionEnd = SESSION_END_REASONS.includes(reason);
    // once the exchange has confirmed the logout, any close completes it
    if (isSessionEnd || this.timer.exists(LOGOUT_CLOSE_TIMER)) this.logoutDeferred.resolve(true);
    this.timer.clear(LOGOUT_CLOSE_TIMER);
    if (isSessionEnd) this.notifyLogout(reason);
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
    const answer = await this.ask('onUnauthorizedError', () => {
      return this.originalAuthConCallbacks.onUnauthorized?.(details, error);
    });
    // the refusal says nothing about a session taken up since
    if (!answer?.stayLoggedIn && this.authData === refused) await this.logoutOnUnauthorized(error);
  }

  /** Ends a session that the exchange no longer knows. The connection goes on without one. */
  async logoutOnUnauthorized(error: JsonRpcError): Promise<void> {
    const reason = errorReason(error);
    this.log(`logoutOnUnauthorized() ${reason ?? '-'}`);
    if (reason !== 'session_not_found' && reason !== 'invalid_token') return;
    await this.tolerate(() => this.sessionsManager.removeSessionData(this.sessionName));
    this.notifyLogout();
    if (this.authData) this.reopen('unauthorized');
  }

  /** A session that is being logged out takes no new tokens, or the next start would find it again. */
  protected override isStillInUse(tokens: TokenSetRecord | null): boolean {
    return !this.loggingOut && super.isStillInUse(tokens);
  }

  private async readStoredSessions(name?: string): Promise<(StoredSession | null | undefined)[]> {
    const { sessionsManager } = this;
    const read = async (load: () => Promise<StoredSession | null>) => {
      const session = await load();
      // the other network must never see the tokens
      return session && (await sessionsManager.isSessionOfNetwork(session[0], this.isTest)) ? session : null;
    };
    return [
      await this.tolerate(() =>
        read(() => (name ? sessionsManager.getSessionDataByName(name) : sessionsManager.getCurrentSessionData())),
      ),
      await this.tolerate(() => read(() => sessionsManager.getLatestSessionData())),
    ];
  }

  /** Binds a stored session; when the exchange refuses its access token, new tokens get one try. */
  private async restore([name, tokens]: StoredSession): Promise<boolean> {
    // from here on the connection stands for this session, also for a refusal that ends it
    this.clearAuthData();
    this.sessionName = name;
    try {
      await this.handleTokens(tokens);
      return true;
    } catch (refusal) {
      if (!isRefusal(refusal)) return false;
      try {
        const renewed = await this.refreshToken(tokens.refresh_token);
        if (this.isOvertaken(null)) return false;
        await this.storeTokens(renewed, name);
        await this.handleTokens(renewed);
        return true;
      } catch (error) {
        const message = { method: 'public/bind_access_token', params: { access_token: tokens.access_token } };
        if (isRefusal(error) && !this.isOvertaken(null)) this.onRequestError({ message, response: { error: refusal } });
        return false;
      }
    }
  }

  /** Whether a login came in between, which is newer than anything stored. */
  private isOvertaken(heldBefore: TokenSetRecord | null): boolean {
    return this.authData !== heldBefore || this.loginsUnderWay > 0;
  }

  private async recreate([, { refresh_token }]: StoredSession): Promise<boolean> {
    const name = shortUniqueID();
    const isRecreated = await this.tolerate(async () => {
      await this.handleTokens(await this.forkTokens(refresh_token, name), { sessionNameToSet: name });
      return true;
    });
    return isRecreated ?? false;
  }

  private notifyLogout(reason?: string): void {
    this.notify('onLogout', () => this.originalAuthConCallbacks.onLogout?.(reason));
  }

  /** For steps whose failure must not stop what follows them. */
  private async tolerate<Result>(step: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await step();
    } catch (error) {
      console.error(`The stored session: ${describeError(error)}`);
      return undefined;
    }
  }
}

/** Whether the exchange itself said no; a line that broke says nothing about a session. */
function isRefusal(error: unknown): error is JsonRpcError {
  return isZolvantError(error) && !isNoAnswerError(error) && !isNotSentError(error);
}

function isAlive([, tokens]: StoredSession): boolean {
  return !tokens.creationTimestamp || timeLeftMs(tokens) > SHORTEST_TIME_LEFT_MS;
}
