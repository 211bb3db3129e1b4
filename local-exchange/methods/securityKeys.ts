/*
 * Sets up, lists and removes security keys, which are either secrets for one-time codes or
 * passkeys. Setting one up takes two steps: `begin` stores a pending key under an activation
 * challenge, and `finish` checks the client's proof and adds the key. Keys belong to the main
 * account, so its subaccounts share them. The private methods get their account from the call, the
 * public ones from a provider's code or from what `oauthAccounts` remembers for the connection;
 * both use the same two steps and the same pending keys.
 */
import { randomBytes } from 'node:crypto';
import type {
  SecurityKeyActivation,
  SecurityKeyActivationData,
  SecurityKeyRecord,
} from '../../src/api-client/types/security.ts';
import type { Account } from '../accounts/Account.ts';
import { PASSKEY_ALGORITHMS, type Passkey, RP_ID, readNewPasskey } from '../accounts/passkeys.ts';
import { isTotpCode, newTotpSecret } from '../accounts/totp.ts';
import type { Connection } from '../Connection.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/**
 * Limits the pending key and, as the `timeout` below, the time that the browser gives the user to
 * create a passkey.
 */
const LIFETIME_MS = 5 * 60 * 1000;

/** A security key that is registered but not activated yet. */
type NewKey = { account: Account; expiresAt: number; totp?: string; passkeyChallenge?: string };

const invalid = (param: string, reason = 'invalid') => new ExchangeError(-32602, 'Invalid params', { param, reason });

/** Security keys. The public methods set up the first one for users who come through Apple or Google. */
export function securityKeyMethods({ people, clock, secondFactor, providerCodes, oauthAccounts }: Exchange): {
  privateMethods: MethodTable;
  publicMethods: MethodTable;
} {
  const begun = new Map<string, NewKey>();

  const begin = (account: Account, { type, name }: { type: string; name?: string }): SecurityKeyActivationData => {
    const { keys, email } = account.main;
    // A missing name gets the same error as one that another key of the main account already has.
    if (!name || keys.records.some((key) => key.name === name)) throw invalid('name', 'already_taken');
    const activation_challenge = randomBytes(24).toString('base64');
    // Stored before its kind is known. The code below fills in either `totp` or `passkeyChallenge`
    // on this same object, and `readSecret` tells the kinds apart by whether `totp` is set.
    const newKey: NewKey = { account: account.main, expiresAt: clock.now() + LIFETIME_MS };
    begun.set(activation_challenge, newKey);
    // Any type other than 'tfa' is set up as a passkey.
    if (type === 'tfa') {
      newKey.totp = newTotpSecret();
      return { type, activation_challenge, secret: newKey.totp };
    }
    // Goes to the device, and is checked against its response. `activation_challenge` only
    // identifies the pending key.
    newKey.passkeyChallenge = randomBytes(32).toString('base64');
    // Options for creating a credential with WebAuthn. `excludeCredentials` stops a device from
    // registering again if it already holds one of the login passkeys; keys without a
    // `credential_id` have nothing to exclude and are left out.
    const data = {
      challenge: newKey.passkeyChallenge,
      rp: { id: RP_ID, name: 'Zolvant' },
      // Random, because a device keeps only one passkey per user id, and a user may want several
      user: { id: randomBytes(16).toString('base64url'), name: email, displayName: email },
      pubKeyCredParams: PASSKEY_ALGORITHMS.map((alg) => ({ type: 'public-key' as const, alg })),
      timeout: LIFETIME_MS,
      attestation: 'none',
      excludeCredentials: keys
        .keysFor('login')
        .flatMap(({ credential_id }) => (credential_id ? { type: 'public-key', id: credential_id } : [])),
    };
    return { type: 'u2f', activation_challenge, data };
  };

  const readSecret = (newKey: NewKey, activation: SecurityKeyActivation): { totp: string } | Passkey => {
    const { totp, passkeyChallenge = '' } = newKey;
    if (totp !== undefined) {
      if (!isTotpCode(totp, activation.tfa_confirmation, clock.now())) throw invalid('tfa_confirmation');
      return { totp };
    }
    const passkey = readNewPasskey(passkeyChallenge, activation);
    if (!passkey) throw invalid('attestationObject');
    return passkey;
  };

  const finish = (account: Account, activation: SecurityKeyActivation): 'ok' => {
    const newKey = begun.get(activation.activation_challenge);
    // An unknown challenge gives undefined here, which equals no account, so it fails as well. The
    // comparison also stops one main account from activating a key that another one began.
    if (newKey?.account !== account.main || newKey.expiresAt < clock.now()) {
      throw new ExchangeError(13672, 'invalid_activation_challenge');
    }
    const secret = readSecret(newKey, activation);
    // Deleted only after the proof was accepted: after a mistyped code the user can try again
    // until the key expires, but a successful activation can't be repeated.
    begun.delete(activation.activation_challenge);
    // Turns the flags into a list: `forLogin` and `forWallet` give ['login', 'wallet'], and no
    // flags give an empty list.
    const purposes = [
      ...(activation.forLogin ? (['login'] as const) : []),
      ...(activation.forAccount ? (['account'] as const) : []),
      ...(activation.forWallet ? (['wallet'] as const) : []),
      ...(activation.forAdmin ? (['admin'] as const) : []),
    ];
    account.main.keys.add(activation.name, secret, clock.now(), purposes);
    return 'ok';
  };

  // A code takes precedence. Without one, the connection must have been linked to an account
  // earlier, by a login, a sign-up or a previous call of this function.
  const oauthAccountOf = (connection: Connection, code?: string): Account => {
    const account = code ? people.find(providerCodes.take(code))?.account : oauthAccounts.get(connection);
    if (!account) throw invalid('authorization_code', 'expired');
    // The code is used up now, and the request that activates the key comes without one. It finds
    // the account through this entry, so it has to use the same connection.
    oauthAccounts.set(connection, account);
    return account;
  };

  return {
    privateMethods: {
      'private/list_security_keys': (_, { account }): SecurityKeyRecord[] => account.main.keys.records,
      'private/get_security_keys_status': (_, { account }) => ({ enabled: account.main.keys.records.length > 0 }),
      'private/get_security_key_activation_data': (params, { account }) => begin(account, params),
      'private/activate_security_key': (params, { account }) => finish(account, params),
      'private/deactivate_security_key': ({ key_id }: { key_id: number }, { account: { main } }) => {
        const { keys, mustHaveTfa } = main;
        if (!keys.records.some(({ id }) => id === key_id)) throw new ExchangeError(13020, 'not_found');
        // An account that must have a second factor can replace its only key by adding another
        // first, but can't remove the last one.
        if (mustHaveTfa && keys.records.length === 1) throw new ExchangeError(13671, 'invalid_assignments');
        keys.remove(key_id);
        return 'ok';
      },
      'private/get_remembered_secure_devices': (_, { account }) => Object.fromEntries(account.main.trustedDevices),
      'private/forget_secure_devices': ({ device }: { device: string }, { account }) => {
        // `delete` returns false for a device that isn't in the list.
        if (!account.main.trustedDevices.delete(device)) throw new ExchangeError(13020, 'not_found');
        return 'ok';
      },
    },

    publicMethods: {
      'public/get_security_key_activation_data_for_oauth_registration': (params, { connection }) =>
        begin(oauthAccountOf(connection, params.authorization_code), params),
      'public/activate_security_key_for_oauth_registration': (params, { connection }) => {
        const account = oauthAccountOf(connection);
        // If a second factor is demanded, `finish` doesn't run and the pending key stays, so the
        // client can repeat the request with the authorization.
        return secondFactor.demand(account, 'account', params) ?? finish(account, params);
      },
    },
  };
}
