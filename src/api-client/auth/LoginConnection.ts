import { describeError, noAnswerError } from '../connection/apiErrors.ts';
import type { MessageParams } from '../connection/connectionTypes.ts';
import { shortUniqueID } from '../connection/shortUniqueID.ts';
import { MMKVStorage } from '../storage/MMKVStorage.ts';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from '../storage/storageKeys.ts';
import type { LoginHelloRecord, SignOnRecord, TokenSetRecord } from '../types/tokens.ts';
import type { ApiKeyParams, AuthenticateParams, OAuthTokenParams } from './authTypes.ts';
import { SessionConnection } from './SessionConnection.ts';
import { answerSrpChallenge, type RandomBytes } from './srp.ts';

const SECURITY_KEY_TIMEOUT_MS = 10_000;

const webRandomBytes: RandomBytes = (length) => crypto.getRandomValues(new Uint8Array(length));

/** Scope of a login: the name that its session is stored under, and what the caller asks for beside it. */
const sessionScope = (name: string, scope?: string) => `session:${name}${scope ? ` ${scope}` : ''}`;

/** All the ways to log in. A login's session takes the place of the one before once the exchange has bound it. */
export class LoginConnection extends SessionConnection {
  randomBytes: RandomBytes = webRandomBytes;

  /** First step of a login with a password. Without a `type` in the answer no second one can follow. */
  loginHello(params: MessageParams): Promise<LoginHelloRecord> {
    return this.loginRest({ request: 'hello', ...params });
  }

  /** Second step. Resolves "ok", or nothing when the exchange granted no tokens. */
  async loginAuthenticate(params: AuthenticateParams): Promise<'ok' | undefined> {
    const { challenge, lsk, authorization_data, scope } = params;
    const name = shortUniqueID();
    const answer = await this.loginRest<Partial<TokenSetRecord>>({
      scope: sessionScope(name, scope),
      request: 'authenticate',
      challenge,
      ...(lsk && { lsk }),
      ...(authorization_data ? { authorization_data } : undefined),
      ...this.passwordProof(params),
    });
    if (!isTokenSet(answer) || !answer.refresh_token) {
      console.error('The login was answered without tokens');
      return undefined;
    }
    await this.handleTokens(answer, { sessionNameToSet: name, callOnLogin: true });
    return 'ok';
  }

  async loginRest<Result>(params: MessageParams): Promise<Result> {
    const body = { method: 'public/login', params };
    // a login goes out without the token of the session before it
    const answer = await this.fetch<Result>({ path: '', method: 'post', headers: {}, params: body });
    if (!answer) throw noAnswerError('connection_lost');
    if (answer.error) throw answer.error;
    return answer.result as Result;
  }

  login(params: MessageParams): Promise<unknown> {
    return this.sendMessage('public/login', params);
  }

  /**
   * Fails with "insufficient_scopes" for a key that may not read the account. `isSameUser` brings a lost session back,
   * unless its user has logged out or was followed by another one meanwhile.
   */
  async loginByApiKey(params: ApiKeyParams, { isSameUser = false } = {}): Promise<void> {
    const name = shortUniqueID();
    const { user } = this;
    try {
      const tokens = await this.sendMessage<TokenSetRecord>('public/auth', {
        ...params,
        grant_type: 'client_credentials',
        scope: sessionScope(name, params.scope),
      });
      if (!tokens.scope.includes('account:read')) throw new Error('insufficient_scopes');
      if (isSameUser && (this.user !== user || this.loginsUnderWay > 0)) throw new Error('overtaken');
      await this.handleTokens(tokens, { sessionNameToSet: name, callOnLogin: true, isSameUser });
    } catch (error) {
      throw logged('API key login', error);
    }
  }

  /** Resolves the exchange's answer: tokens, which are in use by then, or the demand for a second factor. */
  async getOAuthToken(params: OAuthTokenParams): Promise<Partial<TokenSetRecord>> {
    const name = shortUniqueID();
    try {
      const answer = await this.sendMessage<Partial<TokenSetRecord>>('public/get_oauth_token', {
        ...params,
        scope: sessionScope(name, params.scope),
      });
      if (isTokenSet(answer)) await this.handleTokens(answer, { sessionNameToSet: name, callOnLogin: true });
      return answer;
    } catch (error) {
      throw logged('OAuth login', error);
    }
  }

  registerViaOAuth<Result = unknown>(params: MessageParams & { scope?: string }): Promise<Result> {
    return this.sendMessage<Result>('public/register_via_oauth', {
      ...params,
      scope: sessionScope(shortUniqueID(), params.scope),
    });
  }

  activateSecurityKeyForOAuthRegistration<Result = unknown>(params: MessageParams): Promise<Result> {
    return this.sendMessage<Result>('public/activate_security_key_for_oauth_registration', params, {
      timeout: SECURITY_KEY_TIMEOUT_MS,
    });
  }

  /** Starts a single sign-on; resolves the page to send the user to. */
  async getOktaRedirectUrl(): Promise<string> {
    try {
      const record = await this.sendMessage<SignOnRecord>('public/get_identity_provider_redirect_url');
      await this.sessionsManager.setOktaAuthData(record);
      return record.redirect_url;
    } catch (error) {
      throw logged('Single sign-on', error);
    }
  }

  /** Ends a single sign-on with what the provider's page sent back. */
  async authByOkta(params: {
    state_code: string;
    authorization_code: string;
    scope?: string;
  }): Promise<{ success: false } | undefined> {
    const name = shortUniqueID();
    try {
      const record = await this.sessionsManager.getOktaAuthData();
      if (!record || record.state_code !== params.state_code) throw new Error('not the sign-on that was started');
      const tokens = await this.sendMessage<TokenSetRecord | undefined>('public/get_identity_provider_oauth_token', {
        pkce_code: record.pkce_code,
        authorization_code: params.authorization_code,
        scope: sessionScope(name, params.scope),
      });
      if (!isTokenSet(tokens)) return { success: false };
      await this.handleTokens(tokens, { sessionNameToSet: name, callOnLogin: true });
      return undefined;
    } catch (error) {
      logged('Single sign-on', error);
      throw new Error('Authorization failed');
    } finally {
      await this.sessionsManager.removeOktaAuthData();
    }
  }

  /**
   * Moves the session to another account of the user. Resolves whether it did; if not, the session is still that of
   * the account before.
   */
  async loginToSubaccount({ accountId }: { accountId: number }): Promise<boolean> {
    try {
      if (!this.authData?.refresh_token) throw new Error('not logged in');
      // The app reloads into the other account, and would find the one before
      if (!MMKVStorage.hasRoom(true)) {
        this.notify('onAccountNotStored', () => this.originalAuthConCallbacks.onAccountNotStored?.());
        throw new Error('no room on the device');
      }
      const tokens = await this.exchangeToken(this.authData.refresh_token, accountId);
      if (!isTokenSet(tokens)) throw new Error('no tokens');
      await this.handleTokens({ ...tokens, accountId }, { callOnLoginToSubaccount: true });
      return true;
    } catch (error) {
      logged('exchange token', error);
      // the caller has set it; left so, it would mark the next login as one from a main account
      MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'false');
      return false;
    }
  }

  exchangeToken(refresh_token: string, subject_id: number): Promise<TokenSetRecord> {
    // the user may not want it any more when a connection is back
    return this.sendMessage('public/exchange_token', { refresh_token, subject_id }, { longestWaitMs: 0 });
  }

  async activateSecurityKey<Result extends Partial<TokenSetRecord>>(params: MessageParams): Promise<Result> {
    const held = this.authData;
    const result = await this.sendMessage<Result>('private/activate_security_key', params, {
      timeout: SECURITY_KEY_TIMEOUT_MS,
    });
    if (isTokenSet(result) && result.refresh_token) await this.renewTokens(result, held);
    return result;
  }

  /** Resolves new tokens, which are in use by then, or the demand for a second factor. */
  async changePassword<Result extends Partial<TokenSetRecord>>(params: MessageParams): Promise<Result> {
    const held = this.authData;
    const result = await this.sendMessage<Result>('private/change_password', params);
    if (!result.challenge && isTokenSet(result)) await this.renewTokens(result, held);
    return result;
  }

  private passwordProof({ type, password, I = '', N = '', g = '', s = '', B = '' }: AuthenticateParams) {
    return type === 'password' ? { password } : answerSrpChallenge({ I, N, g, s, B, password }, this.randomBytes);
  }
}

function isTokenSet(answer: Partial<TokenSetRecord> | undefined): answer is TokenSetRecord {
  return Boolean(answer?.access_token);
}

/** Logs a failure without what the request held, and hands it on. */
function logged(what: string, error: unknown): unknown {
  console.error(`${what} failed: ${describeError(error)}`);
  return error;
}
