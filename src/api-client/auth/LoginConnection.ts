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

/** Scope of a login: the name of its session, followed by the scope that the caller asks for. */
const sessionScope = (name: string, scope?: string) => `session:${name}${scope ? ` ${scope}` : ''}`;

/** All the ways to log in. A new session replaces the previous one when the exchange has accepted its token. */
export class LoginConnection extends SessionConnection {
  randomBytes: RandomBytes = webRandomBytes;

  /** First step of a login with a password. If the answer has no `type`, the login can't continue. */
  loginHello(params: MessageParams): Promise<LoginHelloRecord> {
    return this.loginRest({ request: 'hello', ...params });
  }

  /** Second step. Resolves "ok", or undefined if the exchange granted no tokens. */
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
    // Without headers: a login must not carry the token of the previous session
    const answer = await this.fetch<Result>({ path: '', method: 'post', headers: {}, params: body });
    if (!answer) throw noAnswerError('connection_lost');
    if (answer.error) throw answer.error;
    return answer.result as Result;
  }

  login(params: MessageParams): Promise<unknown> {
    return this.sendMessage('public/login', params);
  }

  /**
   * Rejects with "insufficient_scopes" for a key that may not read the account. `isSameUser` restores a lost session,
   * unless its user has logged out or another one has logged in meanwhile.
   */
  async loginByApiKey(params: ApiKeyParams, { isSameUser = false } = {}): Promise<void> {
    const name = shortUniqueID();
    const { user } = this;
    try {
      const tokens = await this.askForTokens({
        ...params,
        grant_type: 'client_credentials',
        scope: sessionScope(name, params.scope),
      });
      if (!tokens.scope.includes('account:read')) throw new Error('insufficient_scopes');
      if (isSameUser && (this.user !== user || this.loginsUnderWay > 0)) throw new Error('replaced by a newer login');
      await this.handleTokens(tokens, { sessionNameToSet: name, callOnLogin: true, isSameUser });
    } catch (error) {
      throw logged('API key login', error);
    }
  }

  /** Resolves the exchange's answer: tokens, already in use by then, or the request for a second factor. */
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

  /** Starts a single sign-on. Resolves the address of the provider's page. */
  async getOktaRedirectUrl(): Promise<string> {
    try {
      const record = await this.sendMessage<SignOnRecord>('public/get_identity_provider_redirect_url');
      await this.sessionsManager.setOktaAuthData(record);
      return record.redirect_url;
    } catch (error) {
      throw logged('Single sign-on', error);
    }
  }

  /** Completes a single sign-on with the codes from the provider's page. */
  async authByOkta(params: {
    state_code: string;
    authorization_code: string;
    scope?: string;
  }): Promise<{ success: false } | undefined> {
    const name = shortUniqueID();
    try {
      const record = await this.sessionsManager.getOktaAuthData();
      if (!record || record.state_code !== params.state_code) throw new Error('state_code does not match');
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
   * Switches the session to another account of the user. Resolves false after a failure; the session then stays in the
   * previous account.
   */
  async loginToSubaccount({ accountId }: { accountId: number }): Promise<boolean> {
    try {
      if (!this.authData?.refresh_token) throw new Error('not logged in');
      // The app reloads after the switch, and without room for the new tokens it would start in the old account
      if (!MMKVStorage.hasRoom(true)) {
        this.notify('onAccountNotStored', () => this.originalAuthConCallbacks.onAccountNotStored?.());
        throw new Error('no room on the device');
      }
      // A refresh token that another page of the app has used is no longer accepted
      if (await this.isRenewedElsewhere()) await this.refreshSession();
      const tokens = await this.exchangeToken(this.authData.refresh_token, accountId);
      if (!isTokenSet(tokens)) throw new Error('no tokens');
      await this.handleTokens({ ...tokens, accountId }, { callOnLoginToSubaccount: true });
      return true;
    } catch (error) {
      logged('exchange token', error);
      // Set by the caller. Left like that, it would mark the next login as a switch from a main account
      MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'false');
      return false;
    }
  }

  exchangeToken(refresh_token: string, subject_id: number): Promise<TokenSetRecord> {
    return this.sendMessage(
      'public/exchange_token',
      { refresh_token, subject_id },
      // Must not wait for a connection: by then the user may no longer want to switch. And a refused refresh token, for
      // example after a lost answer, doesn't mean that the session has ended
      { longestWaitMs: 0, suppressError: true },
    );
  }

  async activateSecurityKey<Result extends Partial<TokenSetRecord>>(params: MessageParams): Promise<Result> {
    const held = this.authData;
    const result = await this.sendMessage<Result>('private/activate_security_key', params, {
      timeout: SECURITY_KEY_TIMEOUT_MS,
    });
    if (isTokenSet(result) && result.refresh_token) await this.renewTokens(result, held);
    return result;
  }

  /** Resolves new tokens, already in use by then, or the request for a second factor. */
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

/** Logs an error, without the request's parameters, and returns it. */
function logged(what: string, error: unknown): unknown {
  console.error(`${what} failed: ${describeError(error)}`);
  return error;
}
