/*
 * Turns proofs of identity into token sets. A login by password or SRP takes two calls: `hello`
 * stores an attempt under a new challenge, and `authenticate` takes it out and checks the proof
 * and any security key. Logins by password, provider and API key all end in `logIn`, while
 * refreshing, exchanging and forking go straight to `sessions`. The attempts live in a map that
 * belongs to one call of `loginMethods`, so both halves of a login must reach the same table.
 */
import { randomBytes } from 'node:crypto';
import { isSrpProofValid, SRP_GROUP_2048, startSrpServer } from '../../src/api-client/auth/srp.ts';
import type { SecurityKeyRequirement } from '../../src/api-client/types/security.ts';
import type { LoginHelloRecord, TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import type { Account } from '../accounts/Account.ts';
import { DEMO_API_KEYS, PASSWORD_SCOPE } from '../accounts/demoLogins.ts';
import type { Person } from '../accounts/People.ts';
import { RP_ID } from '../accounts/passkeys.ts';
import type { Connection } from '../Connection.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

const CHALLENGE_LIFETIME = 5 * 60 * 1000;

/** A login between "hello" and "authenticate". */
type Attempt = {
  /**
   * Undefined for an unknown address. The attempt is stored anyway and fails in `authenticate`.
   */
  person: Person | undefined;
  /**
   * Given out with the challenge, and must come back unchanged with it.
   */
  lsk: string;
  expiresAt: number;
  /**
   * Present only if the person has an SRP secret; otherwise `authenticate` compares passwords. `b`
   * and `verifier` stay on the server.
   */
  srp?: { I: string; s: string; B: string; b: string; verifier: string };
};

/**
 * Shared by all failures up to the password check, so that the answer doesn't tell which one it
 * was.
 */
const wrongCredentials = () => new ExchangeError(13004, 'invalid_credentials');
const unauthorized = (reason: string) => new ExchangeError(13009, 'unauthorized', { reason });
const newKey = () => randomBytes(32).toString('base64');

/** Methods that issue, exchange or revoke tokens. */
export function loginMethods(exchange: Exchange): MethodTable {
  const { people, sessions, clock, secondFactor, providerCodes, oauthAccounts } = exchange;
  const attempts = new Map<string, Attempt>();

  // Last step of three kinds of login. It checks nothing itself, so callers must have finished
  // their checks.
  const logIn = (account: Account, rights: string, scope?: string): TokenSetRecord => {
    account.logAccess('success', clock.now());
    return sessions.start(account, rights, scope);
  };

  const hello = ({ email }: { email?: string }): LoginHelloRecord => {
    // Unknown addresses get the same kind of answer, so that nobody can find out who has an account
    const person = people.find(email);
    const challenge = newKey();
    const attempt: Attempt = { person, lsk: newKey(), expiresAt: clock.now() + CHALLENGE_LIFETIME };
    attempts.set(challenge, attempt);
    // Keys without a `credential_id` become an empty list, which `flatMap` drops. Without a person
    // the whole chain gives undefined, which becomes an empty list below.
    const credential_ids = person?.account.keys.keysFor('login').flatMap(({ credential_id }) => credential_id ?? []);
    const shared = { challenge, lsk: attempt.lsk, rp_id: RP_ID, credential_ids: credential_ids ?? [] };
    // Unknown addresses leave here too, along with people who have no SRP secret. `attempt.srp`
    // stays unset for both.
    if (!person?.secret) return { type: 'password', ...shared };
    const { salt, verifier } = person.secret();
    const { b, B } = startSrpServer({ ...SRP_GROUP_2048, verifier }, randomBytes);
    // The map already holds this object, so `authenticate` sees the change.
    attempt.srp = { I: person.email, s: salt, B, b, verifier };
    return { type: 'srp', ...shared, ...SRP_GROUP_2048, I: person.email, s: salt, B };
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
    const { challenge = '', authorization_data } = params;
    const attempt = attempts.get(challenge);
    // Removed before any check, so a challenge works once: after a wrong password the client needs
    // a new "hello".
    attempts.delete(challenge);
    // Rejects a missing or expired attempt, an unknown or not yet activated person, and an `lsk`
    // that doesn't match. An attempt is still good at the exact moment of `expiresAt`.
    if (!attempt?.person?.isActivated || attempt.lsk !== params.lsk || attempt.expiresAt < clock.now()) {
      throw wrongCredentials();
    }
    const { srp, person } = attempt;
    const { account, password } = person;
    // Without the check for undefined, a person with no password would match a request that leaves
    // it out.
    const isProved = srp
      ? isSrpProofValid({ ...SRP_GROUP_2048, ...srp }, { A: params.A, M1: params.M1 })
      : password !== undefined && params.password === password;
    if (!isProved) {
      account.logAccess('failure', clock.now());
      throw wrongCredentials();
    }
    // Comes after the password, so only someone who knows that learns that a key is needed. The
    // key confirms the challenge from "hello", which is used up by now: a client that gets
    // `authorization_required` has to start again and send the data at once.
    if (account.keys.keysFor('login').length > 0) {
      if (!authorization_data) throw new ExchangeError(13003, 'authorization_required');
      const isRight = account.keys.isConfirmed('login', challenge, authorization_data, clock.now());
      if (!isRight) throw new ExchangeError(12000, 'invalid_tfa');
    }
    return logIn(account, PASSWORD_SCOPE, params.scope);
  };

  const logInByProvider = (
    params: {
      provider: 'apple' | 'google';
      authorization_code?: string;
      scope?: string;
      challenge?: string;
      authorization_data?: string;
    },
    connection: Connection,
  ): TokenSetRecord | SecurityKeyRequirement => {
    // The answer to a request for a second factor repeats the code, which is used up by then
    const account = params.challenge
      ? oauthAccounts.get(connection)
      : people.find(providerCodes.take(params.authorization_code))?.account;
    if (!account) throw unauthorized('no_account');
    // Each provider can be switched off by account: 'google' reads the setting `google_login`.
    if (!account.settings[`${params.provider}_login`]) throw unauthorized('oauth_disabled');
    // Must come before the next check. A user without a key is sent to set one up, and those
    // methods find the account by this connection, as does the repeated request with a challenge.
    oauthAccounts.set(connection, account);
    if (account.keys.records.length === 0) throw new ExchangeError(13021, 'security_key_setup_required');
    // A demand goes back to the client as the answer. Tokens are issued only if there is none.
    return secondFactor.demand(account, 'login', params) ?? logIn(account, PASSWORD_SCOPE, params.scope);
  };

  return {
    'public/login': (params) => (params.request === 'hello' ? hello(params) : authenticate(params)),

    'public/auth': ({ grant_type, client_id, client_secret, refresh_token, scope }) => {
      // Handled first, because a refresh needs no client id or secret.
      if (grant_type === 'refresh_token') return sessions.refresh(refresh_token);
      const key = DEMO_API_KEYS.find((one) => one.clientId === client_id && one.clientSecret === client_secret);
      const person = people.find(key?.email);
      if (grant_type !== 'client_credentials' || !key || !person) throw wrongCredentials();
      return logIn(person.account, key.scope, scope);
    },

    'public/get_oauth_token': (params, { connection }) => logInByProvider(params, connection),

    'public/bind_access_token': ({ access_token }, { connection }) => {
      sessions.bind(connection, access_token);
      return 'ok';
    },

    'public/exchange_token': ({ refresh_token, subject_id }) => {
      const { account, scope } = sessions.ofRefreshToken(refresh_token);
      // Comparing `main` limits the switch to accounts under the same main account.
      const subject = people.accounts.find(({ id, main }) => id === subject_id && main === account.main);
      // From a subaccount, only users who logged in to the main account can switch to the others
      if (!subject || !(account.isMain || scope.split(' ').includes('mainaccount'))) {
        throw new ExchangeError(13021, 'forbidden', { reason: 'subject_id' });
      }
      return sessions.branch(refresh_token, { account: subject });
    },

    'public/fork_token': ({ refresh_token, session_name }) => sessions.branch(refresh_token, { name: session_name }),

    'private/logout': ({ session_names = [] }, { connection, account }) => {
      // The access token gives the name of the current session, which ends even if the client
      // names no others.
      const { name } = sessions.ofAccessToken(connection.accessToken);
      sessions.end(account, [name, ...session_names], 'logout');
      return 'ok';
    },
  };
}
