import { describeError } from '../connection/apiErrors.ts';
import { Connection } from '../connection/Connection.ts';
import type { FetchRequest, MessageOptions, MessageParams, RestAnswer } from '../connection/connectionTypes.ts';
import { FakeSessionsManager } from '../storage/FakeSessionsManager.ts';
import type { SessionsManager } from '../storage/sessionTypes.ts';
import type { TokenSetRecord } from '../types/tokens.ts';
import type { AuthCallbacks } from './authTypes.ts';

export const REFRESH_TIMER = 'refresh_auth_token';
const LONGEST_REFRESH_PERIOD_MS = 6 * 60 * 60 * 1000;

type TokenOptions = {
  /** The session that the tokens belong to; the present one without it. */
  sessionNameToSet?: string;
  callOnLogin?: boolean;
  callOnLoginToSubaccount?: boolean;
};

/** A connection that holds a token set: private requests wait for one, and it renews itself before it runs out. */
export class SessionConnection extends Connection {
  override loggerName = 'AuthenticatedConnection';
  /** The token set that this line is bound to. */
  authData: TokenSetRecord | null = null;
  sessionsManager: SessionsManager = new FakeSessionsManager();
  /** Name under which the held token set is stored. */
  sessionName = '';
  originalAuthConCallbacks: AuthCallbacks = {};
  protected loginsUnderWay = 0;
  private refreshing: Promise<boolean> | undefined;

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

  /** A request over HTTP, with the held token. Own `headers` replace the token's. */
  override async fetch<Result = unknown>(
    request: Omit<FetchRequest, 'baseUrl'>,
  ): Promise<RestAnswer<Result> | undefined> {
    if (!this.details) return undefined;
    const headers = { Authorization: `Bearer ${this.authData?.access_token ?? ''}` };
    return super.fetch<Result>({ baseUrl: this.getRestApiEndpoint(), headers, ...request });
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
   * Takes up a session. Only tokens that the exchange has bound to this line are held and stored, so a login that
   * fails here, or is cut off, leaves the session before it as it was. As answers come in the order of their
   * requests, the set held last is the one that the line speaks for.
   */
  async handleTokens(
    tokens: TokenSetRecord,
    { sessionNameToSet = this.sessionName, callOnLogin, callOnLoginToSubaccount }: TokenOptions = {},
  ): Promise<void> {
    this.log('handleTokens()');
    if (!tokens.access_token) return;
    this.loginsUnderWay++;
    try {
      // quiet, because a refusal here says nothing about the session held so far
      await this.bind(tokens, { suppressError: true });
    } finally {
      this.loginsUnderWay--;
    }
    if (this.authData) this.originalAuthConCallbacks.onSessionReplaced?.();
    await this.keepTokens(tokens, sessionNameToSet);
    this.armRefresh(tokens);
    this.sendWaitingRequests();
    if (callOnLogin) this.onLogin();
    if (callOnLoginToSubaccount) this.onLoginToSubaccount();
  }

  /**
   * Puts new tokens of the same session in the place of `replaced`, unless another session was taken up meanwhile.
   * They are stored first, because the exchange no longer takes the old ones. Resolves whether they are in use.
   */
  protected async renewTokens(tokens: TokenSetRecord, replaced: TokenSetRecord | null): Promise<boolean> {
    if (!tokens.access_token || !this.isStillInUse(replaced)) return false;
    await this.keepTokens(tokens, this.sessionName);
    try {
      await this.bind(tokens);
    } catch (error) {
      console.error(`New tokens were refused: ${describeError(error)}`);
      return false;
    }
    this.armRefresh(tokens);
    return true;
  }

  /** Renews the held token set; overlapping calls share one renewal. Resolves whether a new set is in use. */
  refreshSession(): Promise<boolean> {
    this.refreshing ??= this.refreshHeldTokens().finally(() => {
      this.refreshing = undefined;
    });
    return this.refreshing;
  }

  refreshAuthToken({ refresh_token }: TokenSetRecord): Promise<TokenSetRecord> {
    this.log('refreshAuthToken()');
    this.timer.clear(REFRESH_TIMER);
    return this.refreshToken(refresh_token);
  }

  refreshToken(refresh_token: string): Promise<TokenSetRecord> {
    // quiet, because a report of a refused session leads here again
    return this.sendMessage('public/auth', { grant_type: 'refresh_token', refresh_token }, { suppressError: true });
  }

  protected override mustWait(method: string): boolean {
    return method.includes('private') && !this.authData;
  }

  /** Whether a late answer may still change the session that it was asked for. */
  protected isStillInUse(tokens: TokenSetRecord | null): boolean {
    return tokens !== null && this.authData === tokens && this.loginsUnderWay === 0;
  }

  protected async storeTokens(tokens: TokenSetRecord, name: string): Promise<void> {
    try {
      await this.sessionsManager.setSessionData(name, tokens);
    } catch (error) {
      console.error(`The session was not stored: ${describeError(error)}`);
    }
  }

  protected notify(name: string, callback: () => unknown): void {
    void this.ask(name, callback);
  }

  /** Runs a callback of the app without letting a failure there harm the connection. */
  protected async ask<Answer>(name: string, callback: () => Answer): Promise<Awaited<Answer> | undefined> {
    try {
      return await callback();
    } catch (error) {
      console.error(`${name} callback error: ${describeError(error)}`);
      return undefined;
    }
  }

  private async refreshHeldTokens(): Promise<boolean> {
    const held = this.authData;
    if (!held) return false;
    try {
      return await this.renewTokens(await this.refreshAuthToken(held), held);
    } catch (error) {
      this.log(`refresh failed: ${describeError(error)}`);
      return false;
    }
  }

  private bind({ access_token }: TokenSetRecord, options?: MessageOptions): Promise<unknown> {
    return this.sendMessage('public/bind_access_token', { access_token }, options);
  }

  private keepTokens(tokens: TokenSetRecord, name: string): Promise<void> {
    this.authData = tokens;
    this.sessionName = name;
    return this.storeTokens(tokens, name);
  }

  private armRefresh(tokens: TokenSetRecord): void {
    const periodMs = Math.min(timeLeftMs(tokens) / 2, LONGEST_REFRESH_PERIOD_MS);
    this.timer.set(REFRESH_TIMER, 'interval', () => this.refreshSession(), periodMs);
  }
}

/** Validity that tokens have left. Without the time of their granting they count as new. */
export function timeLeftMs({ creationTimestamp, expires_in }: TokenSetRecord): number {
  const ageMs = typeof creationTimestamp === 'number' && creationTimestamp ? Date.now() - creationTimestamp : 0;
  return expires_in * 1000 - ageMs;
}
