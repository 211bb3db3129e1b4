import { randomBytes } from 'node:crypto';
import { calcSaltAndVerifier, isSrpProofValid, SRP_GROUP_2048, startSrpServer } from '../../src/api-client/auth/srp.ts';
import type { LoginHelloRecord, TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import type { Account } from '../accounts/Account.ts';
import { DEMO_API_KEYS, DEMO_LOGINS, type DemoLogin, PASSWORD_SCOPE } from '../accounts/demoLogins.ts';
import type { Sessions } from '../accounts/Sessions.ts';
import { isTotpCode } from '../accounts/totp.ts';
import { type Clock, ExchangeError, type MethodTable } from '../exchange.ts';

const CHALLENGE_LIFETIME = 5 * 60 * 1000;
const RP_ID = 'localhost';

/** A login between its two steps. */
type Attempt = {
  login: DemoLogin | undefined;
  lsk: string;
  expiresAt: number;
  srp?: { I: string; s: string; B: string; b: string; verifier: string };
};

const wrongCredentials = () => new ExchangeError(13004, 'invalid_credentials');
const newKey = () => randomBytes(24).toString('base64');

/** Everything that gives, changes or ends tokens. */
export function loginMethods(accounts: Account[], sessions: Sessions, clock: Clock): MethodTable<Account> {
  const attempts = new Map<string, Attempt>();
  const verifiers = new Map<DemoLogin, { salt: string; verifier: string }>();

  const verifierOf = (login: DemoLogin) => {
    const known = verifiers.get(login);
    const secret =
      known ?? calcSaltAndVerifier({ ...SRP_GROUP_2048, I: login.email, password: login.password }, randomBytes);
    verifiers.set(login, secret);
    return secret;
  };
  const accountOf = (email: string) => {
    const account = accounts.find((one) => one.email === email && one.isMain);
    if (!account) throw wrongCredentials();
    return account;
  };
  const logIn = (account: Account, rights: string, scope?: string): TokenSetRecord => {
    account.logAccess('success', clock.now());
    return sessions.start(account, rights, scope);
  };

  const hello = ({ email }: { email?: string }): LoginHelloRecord => {
    // An unknown address gets the same answer as a known one, so that nobody can ask for them.
    const login = DEMO_LOGINS.find((one) => one.email === email?.toLowerCase());
    const challenge = newKey();
    const attempt: Attempt = { login, lsk: newKey(), expiresAt: clock.now() + CHALLENGE_LIFETIME };
    attempts.set(challenge, attempt);
    const shared = { challenge, lsk: attempt.lsk, rp_id: RP_ID, credential_ids: [] };
    if (!login?.srp) return { type: 'password', ...shared };
    const { salt, verifier } = verifierOf(login);
    const { b, B } = startSrpServer({ ...SRP_GROUP_2048, verifier }, randomBytes);
    attempt.srp = { I: login.email, s: salt, B, b, verifier };
    return { type: 'srp', ...shared, ...SRP_GROUP_2048, I: login.email, s: salt, B };
  };

  const authenticate = (params: {
    challenge?: string;
    lsk?: string;
    password?: string;
    A?: string;
    M1?: string;
    authorization_data?: unknown;
    scope?: string;
  }): TokenSetRecord => {
    const attempt = attempts.get(params.challenge ?? '');
    attempts.delete(params.challenge ?? '');
    if (!attempt?.login || attempt.lsk !== params.lsk || attempt.expiresAt < clock.now()) throw wrongCredentials();
    const { login, srp } = attempt;
    const account = accountOf(login.email);
    const isProved = srp
      ? isSrpProofValid({ ...SRP_GROUP_2048, ...srp }, { A: params.A, M1: params.M1 })
      : params.password === login.password;
    if (!isProved) {
      account.logAccess('failure', clock.now());
      throw wrongCredentials();
    }
    if (login.tfaSecret) {
      if (!params.authorization_data) throw new ExchangeError(13003, 'authorization_required');
      const isRight = isTotpCode(login.tfaSecret, params.authorization_data, clock.now());
      if (!isRight) throw new ExchangeError(12000, 'invalid_tfa');
    }
    return logIn(account, PASSWORD_SCOPE, params.scope);
  };

  return {
    'public/login': (params) => (params.request === 'hello' ? hello(params) : authenticate(params)),

    'public/auth': ({ grant_type, client_id, client_secret, refresh_token, scope }) => {
      if (grant_type === 'refresh_token') return sessions.refresh(refresh_token);
      const key = DEMO_API_KEYS.find((one) => one.clientId === client_id && one.clientSecret === client_secret);
      if (grant_type !== 'client_credentials' || !key) throw wrongCredentials();
      return logIn(accountOf(key.email), key.scope, scope);
    },

    'public/bind_access_token': ({ access_token }, { line }) => {
      sessions.bind(line, access_token);
      return 'ok';
    },

    'public/exchange_token': ({ refresh_token, subject_id }) => {
      const { account, scope } = sessions.ofRefreshToken(refresh_token);
      const subject = accounts.find(({ id, main }) => id === subject_id && main === account.main);
      // A subaccount leads on to the others only for somebody who came from the main account.
      if (!subject || !(account.isMain || scope.split(' ').includes('mainaccount'))) {
        throw new ExchangeError(13021, 'forbidden', { reason: 'subject_id' });
      }
      return sessions.branch(refresh_token, { account: subject });
    },

    'public/fork_token': ({ refresh_token, session_name }) => sessions.branch(refresh_token, { name: session_name }),

    'private/logout': ({ session_names = [] }, { line, account }) => {
      const { name } = sessions.ofAccessToken(line.accessToken);
      sessions.end(account, [name, ...session_names], 'logout');
      return 'ok';
    },
  };
}
