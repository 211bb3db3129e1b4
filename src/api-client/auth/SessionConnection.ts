import {
  describeError,
  isCredentialsRefusal,
  isNoAnswerError,
  noAnswerError,
  notSentError,
} from '../connection/apiErrors.ts';
import { Connection } from '../connection/Connection.ts';
import { isChannelForbidden } from '../connection/channelGuard.ts';
import type { FetchRequest, MessageOptions, MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import { withCreationTimestamp } from '../storage/AbstractSessionsManager.ts';
import { FakeSessionsManager } from '../storage/FakeSessionsManager.ts';
import type { SessionDataRecord, SessionsManager, StoredSession } from '../storage/sessionTypes.ts';
import type { TokenSetRecord } from '../types/tokens.ts';
import type { AuthCallbacks, Renewals, TakeTurns } from './authTypes.ts';

export const REFRESH_TIMER = 'refresh_auth_token';
const SHORTEST_REFRESH_PERIOD_MS = 10_000;
const LONGEST_REFRESH_PERIOD_MS = 6 * 60 * 60 * 1000;
const RETRY_REFRESH_MS = 60_000;
/** Validity of tokens without an `expires_in`. */
const USUAL_VALIDITY_MS = 900_000;

type TokenOptions = {
  /** Name of the session that the tokens belong to. By default the current one. */
  sessionNameToSet?: string;
  callOnLogin?: boolean;
  callOnLoginToSubaccount?: boolean;
  /** The tokens continue or restore the session of the current user, instead of logging in another one. */
  isSameUser?: boolean;
};

/** Result of a token refresh. Only "refused" means that the session is lost; after "undecided", try again. */
export type Renewal = 'renewed' | 'refused' | 'undecided';

/** A connection with a session. Private requests wait for its tokens, which are refreshed before they expire. */
export class SessionConnection extends Connection {
  override loggerName = 'AuthenticatedConnection';
  /** The tokens in use on this connection. Null without a session, and during a break. */
  authData: TokenSetRecord | null = null;
  sessionsManager: SessionsManager = new FakeSessionsManager();
  /** Name under which the session is stored. */
  sessionName = '';
  originalAuthConCallbacks: AuthCallbacks = {};
  /** Identifies the logged-in user, also during a break. Each login creates a new object. */
  user: object | null = null;
  /** The latest tokens of this connection, also during a break. Another page of the app may have stored newer ones. */
  protected ownTokens: SessionDataRecord | undefined;
  /** How long it may take until this page can read what another page of the app has stored. */
  storageDelayMs = 1_000;
  protected takeTurns: TakeTurns = (_name, step) => step().then(() => {});
  protected renewals: Renewals = new Map();
  /** Whether the client connects to the test network. */
  protected isTest: boolean | undefined;
  protected loginsUnderWay = 0;
  protected loggingOut: Promise<true> | undefined;
  private lastLogin: Promise<void> | undefined;
  private refreshing: Promise<Renewal> | undefined;

  /** Whether a user is logged in, also during a break or while the session is being recovered. */
  get hasUser(): boolean {
    return this.user !== null;
  }

  /** Continues the login of a connection that this one replaces, unless `init` then names the other network. */
  continueLoginOf({ sessionName, ownTokens, user, isTest }: SessionConnection): void {
    Object.assign(this, { sessionName, ownTokens, user, isTest });
  }

  getAuthData(): TokenSetRecord | null {
    return this.authData;
  }

  clearAuthData(): void {
    this.authData = null;
  }

  getScopeStringFromAuthData(): string | null {
    return this.authData?.scope || null;
  }

  getRestApiEndpoint(): string {
    if (!this.details) throw new Error('The connection has no endpoints yet');
    return this.details.restEndpoint;
  }

  override sendMessage<Result = unknown>(
    method: string,
    params?: MessageParams,
    options?: MessageOptions,
  ): Promise<Result> {
    return super.sendMessage<Result>(method, params, { ...options, postponeSending: this.mustWait(method) });
  }

  /** Whether the session may subscribe to a private channel. False without a session. */
  mayRead(channel: string): boolean {
    return this.authData !== null && !isChannelForbidden(channel, this.authData);
  }

  /** An HTTP request with the session's token. `headers` replace the token's header. */
  override async fetch<Result = unknown>(
    request: Omit<FetchRequest, 'baseUrl'>,
  ): Promise<RestAnswer<Result> | undefined> {
    // Right after the start or a switch of the network, they are still on their way
    const details = this.details ?? (await this.getConnectionDetails().catch(() => undefined));
    if (!details) return undefined;
    const headers = { Authorization: `Bearer ${this.authData?.access_token ?? ''}` };
    return super.fetch<Result>({ baseUrl: details.restEndpoint, headers, ...request });
  }

  onLogin(): void {
    this.log('onLogin()');
    this.notify('onLogin', () => this.originalAuthConCallbacks.onLogin?.(this.details));
  }

  onLoginToSubaccount(): void {
    this.notify('onLoginToSubaccount', () => this.originalAuthConCallbacks.onLoginToSubaccount?.(this.details));
  }

  onAnonymous(): void {
    this.log('onAnonymous()');
    this.notify('onAnonymous', () => this.originalAuthConCallbacks.onAnonymous?.(this.details));
  }

  /**
   * Starts to use the tokens of a session. They are kept and stored only after the exchange has bound them to this
   * connection, so a login that fails here leaves the previous session as it was. Private requests wait meanwhile,
   * since they could reach either of the two accounts. Answers come in the order of their requests, so after
   * overlapping logins the tokens kept last are those that the exchange uses.
   */
  async handleTokens(
    tokens: TokenSetRecord,
    {
      sessionNameToSet = this.sessionName,
      callOnLogin,
      callOnLoginToSubaccount,
      isSameUser = false,
    }: TokenOptions = {},
  ): Promise<void> {
    this.log('handleTokens()');
    if (!tokens.access_token) return;
    // The logout would end the new session, too
    if (!isSameUser) await this.loggingOut;
    const login = this.bindForLogin(tokens, isSameUser);
    this.lastLogin = login.catch(() => {});
    await login;
    const stored = this.keepTokens(tokens, sessionNameToSet, isSameUser);
    this.startUser(isSameUser);
    this.originalAuthConCallbacks.onSessionStarted?.();
    await stored;
    // A break or another login came in between
    if (this.authData !== tokens) return;
    this.scheduleRefresh(tokens);
    this.sendWaitingRequests();
    if (callOnLogin) this.onLogin();
    if (callOnLoginToSubaccount) this.onLoginToSubaccount();
  }

  /** Ends the user's login on this connection: their waiting requests fail, and the app drops their data. */
  endUser(reason?: string): void {
    this.dropUser();
    this.notify('onLogout', () => this.originalAuthConCallbacks.onLogout?.(reason));
  }

  /**
   * Replaces the tokens of a session by refreshed ones, unless another session has started meanwhile. They are stored
   * first, because the exchange no longer accepts the old ones.
   */
  protected async renewTokens(granted: TokenSetRecord, replaced: TokenSetRecord | null): Promise<Renewal> {
    // If a login in progress fails, these are the only tokens left
    await this.lastLogin;
    if (!this.isStillInUse(replaced)) return 'undecided';
    const tokens = { ...granted, accountId: replaced?.accountId };
    await this.keepTokens(tokens, this.sessionName, true);
    this.scheduleRefresh(tokens);
    try {
      await this.bind(tokens);
      return 'renewed';
    } catch (error) {
      console.error(`New tokens were not bound: ${describeError(error)}`);
      this.refreshIn(RETRY_REFRESH_MS);
      return outcomeOf(error);
    }
  }

  /** Refreshes the tokens in use. Overlapping calls share one refresh. */
  refreshSession(): Promise<Renewal> {
    this.refreshing ??= this.refreshHeldTokens().finally(() => {
      this.refreshing = undefined;
    });
    return this.refreshing;
  }

  /** Recovers a session that the exchange has lost. Channels and data then load again, as after a login. */
  async recoverSession(): Promise<Renewal> {
    const renewal = await this.refreshSession();
    if (renewal === 'renewed') {
      this.originalAuthConCallbacks.onSessionStarted?.();
      this.onLogin();
    }
    return renewal;
  }

  /** Whether another page of the app has refreshed the session's tokens. The next connection uses the new ones. */
  async isRenewedElsewhere(): Promise<boolean> {
    return this.authData !== null && (await this.readNewerTokens()) !== null;
  }

  refreshAuthToken({ refresh_token }: TokenSetRecord): Promise<TokenSetRecord> {
    this.log('refreshAuthToken()');
    this.timer.clear(REFRESH_TIMER);
    return this.refreshToken(refresh_token);
  }

  refreshToken(refresh_token: string): Promise<TokenSetRecord> {
    // Errors are suppressed, because the handler of a refused session refreshes it and would end up here again
    return this.askForTokens({ grant_type: 'refresh_token', refresh_token }, { suppressError: true, longestWaitMs: 0 });
  }

  /** An empty answer is no refusal: the same request may succeed a moment later. */
  protected async askForTokens(params: MessageParams, options?: MessageOptions): Promise<TokenSetRecord> {
    const tokens = await this.sendMessage<TokenSetRecord | null>('public/auth', params, options);
    if (!tokens?.access_token) throw noAnswerError('empty');
    return tokens;
  }

  protected override mustWait(method: string): boolean {
    return method.includes('private') && (!this.authData || this.loginsUnderWay > 0);
  }

  protected override userOf(method: string): object | null {
    return method.includes('private') ? this.user : null;
  }

  /** Whether the session still uses these tokens, so that a late answer may replace them. */
  protected isStillInUse(tokens: TokenSetRecord | null): boolean {
    return tokens !== null && this.authData === tokens && this.loginsUnderWay === 0;
  }

  /** A stored session. By its name alone, it is found only once its user is known. */
  protected async readSession(name: string): Promise<StoredSession | null> {
    const current = await this.sessionsManager.getCurrentSessionData();
    return current?.[0] === name ? current : this.sessionsManager.getSessionDataByName(name);
  }

  /**
   * The stored tokens of this page's session. Null if another page has removed or replaced the login, or has switched it
   * to another account: this page stays in its own.
   */
  protected async readStoredTokens(): Promise<SessionDataRecord | null> {
    const { ownTokens } = this;
    const [, stored] = (await this.readSession(this.sessionName)) ?? [];
    return stored && (!ownTokens || stored.accountId === ownTokens.accountId) ? stored : null;
  }

  /** The latest tokens of this page's session, whichever page of the app has refreshed them. */
  protected async readLatestTokens(): Promise<SessionDataRecord | undefined> {
    let latest = (await this.readStoredTokens().catch(() => null)) ?? this.ownTokens;
    for (let next = latest; next; next = this.renewals.get(next.refresh_token)) latest = next;
    return latest;
  }

  protected async readNewerTokens(): Promise<SessionDataRecord | null> {
    const latest = await this.readLatestTokens();
    return latest && latest.access_token !== this.ownTokens?.access_token ? latest : null;
  }

  /**
   * New tokens for this page's session: those that another page of the app has got, or else refreshed ones. A refresh
   * token works only once, so the pages take turns.
   */
  protected getNewTokens(held: TokenSetRecord): Promise<TokenSetRecord> {
    const { authData } = this;
    return new Promise((resolve, reject) => {
      void this.takeTurns(`refresh ${this.sessionName}`, async () => {
        // A break or another login came in between
        if (this.authData !== authData) return reject(notSentError());
        const tokens = this.readOrRefreshTokens(held);
        resolve(tokens);
        await tokens.then(
          () => this.storageDelay(),
          () => {},
        );
      });
    });
  }

  private async readOrRefreshTokens(held: TokenSetRecord): Promise<TokenSetRecord> {
    const newer = await this.readNewerTokens();
    if (newer) return newer;
    try {
      return await this.refreshAuthToken(held);
    } catch (refusal) {
      // Without a user, nobody loses anything, and a login that has ended should disappear at once
      if (!isCredentialsRefusal(refusal) || !this.hasUser) throw refusal;
      await this.storageDelay();
      const stored = await this.readNewerTokens();
      if (!stored) throw refusal;
      return stored;
    }
  }

  /** Resolves when each page of the app can read what another one has just stored. */
  private storageDelay(): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, this.storageDelayMs));
  }

  /** The session with these tokens is this page's own from now on. */
  protected async storeTokens(tokens: TokenSetRecord, name: string, isSameUser = true): Promise<void> {
    const { ownTokens: previous, sessionName: previousName } = this;
    const isSwitch = tokens.accountId !== previous?.accountId;
    const own = { ...withCreationTimestamp(tokens), isTest: this.isTest };
    this.ownTokens = own;
    this.sessionName = name;
    // Read from the device, where another page may have stored newer ones since
    if (tokens.creationTimestamp) return;
    try {
      if (name !== previousName || isSwitch) {
        const [current] = (isSameUser && (await this.sessionsManager.getCurrentSessionData())) || [];
        // A login that renews itself must not replace the one that the user has chosen last, on another page
        if (current && current !== previousName) await this.sessionsManager.updateSessionData(name, own);
        else await this.sessionsManager.setSessionData(name, own);
        return;
      }
      if (previous && previous.refresh_token !== own.refresh_token) this.renewals.set(previous.refresh_token, own);
      // The next start opens the login and account that were chosen last. And a login that another page has removed or
      // replaced must not come back
      if (await this.readStoredTokens()) await this.sessionsManager.updateSessionData(name, own);
    } catch (error) {
      console.error(`The session was not stored: ${describeError(error)}`);
    }
  }

  /** The next start opens this page's own login and account, whatever another page has chosen since. */
  async chooseForNextStart(): Promise<void> {
    const tokens = this.user && (await this.readLatestTokens());
    if (tokens) await this.sessionsManager.setSessionData(this.sessionName, tokens);
  }

  protected notify(name: string, callback: () => unknown): void {
    void this.runCallback(name, callback);
  }

  /** Runs a callback of the app. Its errors are logged and don't affect the connection. */
  protected async runCallback<Answer>(name: string, callback: () => Answer): Promise<Awaited<Answer> | undefined> {
    try {
      return await callback();
    } catch (error) {
      console.error(`${name} callback error: ${describeError(error)}`);
      return undefined;
    }
  }

  private async refreshHeldTokens(): Promise<Renewal> {
    const held = this.authData;
    if (!held) return 'refused';
    try {
      return await this.renewTokens(await this.getNewTokens(held), held);
    } catch (error) {
      this.log(`refresh failed: ${describeError(error)}`);
      const outcome = outcomeOf(error);
      if (this.isStillInUse(held)) this.refreshIn(RETRY_REFRESH_MS, outcome === 'refused');
      return outcome;
    }
  }

  private async bindForLogin(tokens: TokenSetRecord, isSameUser: boolean): Promise<void> {
    this.loginsUnderWay++;
    try {
      await this.bind(tokens);
      this.loginsUnderWay--;
    } catch (error) {
      this.loginsUnderWay--;
      // Without an answer, the exchange may have switched to an account that the app doesn't show. And a login that
      // waited during a break has kept the previous session from being restored. A new connection solves both.
      const isUserWithoutSession = !isSameUser && this.user !== null && !this.authData;
      if (isNoAnswerError(error) || isUserWithoutSession) this.reopen('login_failed');
      else if (this.authData) this.sendWaitingRequests();
      throw error;
    }
  }

  /** Binds tokens to this connection. Errors are suppressed, as they say nothing about the session in use. */
  private bind({ access_token }: TokenSetRecord): Promise<unknown> {
    return this.sendMessage('public/bind_access_token', { access_token }, { suppressError: true });
  }

  private startUser(isSameUser: boolean): void {
    if (this.user && isSameUser) return;
    const hadUser = this.user !== null;
    this.dropUser();
    this.user = {};
    if (hadUser) this.originalAuthConCallbacks.onUserReplaced?.();
  }

  private dropUser(): void {
    const { user } = this;
    this.user = null;
    if (user) this.requests.failWaitingOf(user);
  }

  private keepTokens(tokens: TokenSetRecord, name: string, isSameUser: boolean): Promise<void> {
    this.authData = tokens;
    return this.storeTokens(tokens, name, isSameUser);
  }

  private scheduleRefresh(tokens: TokenSetRecord): void {
    const periodMs = Math.min(timeLeftMs(tokens) / 2, LONGEST_REFRESH_PERIOD_MS);
    this.refreshIn(Math.max(periodMs, SHORTEST_REFRESH_PERIOD_MS));
  }

  /** After a refusal, the refresh token is not sent again and again, which could look like a theft. */
  private refreshIn(periodMs: number, onlyIfRenewedElsewhere = false): void {
    const refresh = async () => {
      if (!onlyIfRenewedElsewhere || (await this.isRenewedElsewhere())) await this.refreshSession();
    };
    this.timer.set(REFRESH_TIMER, 'interval', refresh, periodMs);
  }
}

const outcomeOf = (error: unknown): Renewal => (isCredentialsRefusal(error) ? 'refused' : 'undecided');

/**
 * Time until the access token expires. Tokens count as new if the time when they were granted is missing, or in the
 * future because the clock was set back.
 */
export function timeLeftMs({ creationTimestamp, expires_in }: TokenSetRecord): number {
  const ageMs = typeof creationTimestamp === 'number' && creationTimestamp ? Date.now() - creationTimestamp : 0;
  const validityMs = Number.isFinite(expires_in) ? expires_in * 1000 : USUAL_VALIDITY_MS;
  return validityMs - Math.max(0, ageMs);
}
