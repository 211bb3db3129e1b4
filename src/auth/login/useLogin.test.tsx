/*
 * Runs useLogin inside a started app against a local exchange, so the tests see real requests and
 * answers. They cover password logins with and without a second factor, the errors of failed ones,
 * and API keys with full or limited rights. Each test gets a new exchange and empty storage, and
 * then starts the app itself, because stored keys and feature toggles must be in place before
 * that.
 */
import { createHash, createPrivateKey, sign } from 'node:crypto';
import { act } from '@testing-library/react';
import { DEMO_API_KEYS, DEMO_LOGINS, DEMO_PASSKEY } from '../../../local-exchange/accounts/demoLogins';
import { totpCode } from '../../../local-exchange/accounts/totp';
import type { RunningExchange } from '../../../local-exchange/server';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { readApiKey, saveApiKey } from '../../api-client/storage/storedApiKey';
import { passkeys } from '../../platform/passkeys/passkeys';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import type { PasswordLogin } from '../types';
import { useLogin } from './useLogin';

jest.mock('../../platform/passkeys/passkeys', () => ({ passkeys: { sign: jest.fn(), create: jest.fn() } }));

const TRADER_ID = 1001;
const STORED_KEY = { accessKey: 'key', accessSecret: 'secret' };

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useLogin>>;

/**
 * Waits for the initialization, so that a login doesn't overlap with the app's own start.
 */
const start = async (featureToggles?: { isApiKeyLimitedScopeLoginEnabled: boolean }) => {
  app = startApp(exchange, () => useLogin(useZolvantClient()), { featureToggles });
  await until(() => app.status.initialized);
};
/**
 * Reads the requests that the exchange has received for one method, which shows what was really
 * sent rather than what the hook returned.
 */
const sent = (method: string) => exchange.control.requests({ method });

beforeEach(async () => {
  MMKVStorage.clearAll();
  // Silences the console for expected failures; the spies are removed after each test.
  for (const level of ['info', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
});

afterEach(() => jest.restoreAllMocks());

/** Signs like a phone's passkey. */
async function signWithDemoKey({ challenge, rpId = '', allowCredentials }: Parameters<typeof passkeys.sign>[0]) {
  const sha256 = (data: Buffer | string) => createHash('sha256').update(data).digest();
  const clientData = Buffer.from(JSON.stringify({ type: 'webauthn.get', challenge, origin: 'http://localhost' }));
  const authenticatorData = Buffer.concat([sha256(rpId), Buffer.from([5, 0, 0, 0, 1])]);
  const key = createPrivateKey({ key: DEMO_PASSKEY.privateKey, encoding: 'base64', format: 'der', type: 'pkcs8' });
  // As WebAuthn requires, the signature covers the authenticator data followed by the hash of the
  // client data. The exchange could not verify it if either differed from what is returned below.
  const signature = sign('sha256', Buffer.concat([authenticatorData, sha256(clientData)]), key);
  // Answers for the first credential the exchange allows, or with an empty id if it names none.
  const id = allowCredentials?.[0]?.id ?? '';
  return {
    id,
    rawId: id,
    type: 'public-key' as const,
    clientExtensionResults: {},
    response: {
      clientDataJSON: clientData.toString('base64url'),
      authenticatorData: authenticatorData.toString('base64url'),
      signature: signature.toString('base64url'),
    },
  };
}

function logIn(username: string, changes: Partial<PasswordLogin> = {}) {
  const { email = '', password = '' } = DEMO_LOGINS.find((login) => login.username === username) ?? {};
  // The blanks check the trimming. The changes come last, so a password given there replaces the
  // padded one as it is.
  const typed: PasswordLogin = { email: ` ${email} `, password: ` ${password} `, tfa: '', tfaMethod: null, ...changes };
  return act(() => app.hook.loginByPassword(typed));
}

/**
 * Computed on each call because the code depends on the time. For the same reason the table below
 * holds functions, which run just before the login.
 */
const code = () => ` ${totpCode('JBSWY3DPEHPK3PXP', Date.now())} `;

test.each([
  ['trader', () => ({})],
  ['srp_user', () => ({})],
  ['secure_user', () => ({ tfa: code(), tfaMethod: 'otp' as const })],
  // The user typed a code and then hid the field
  ['secure_user', () => ({ tfa: code() })],
  ['secure_user', () => ({ tfaMethod: 'passkey' as const })],
])('%s logs in, ignoring blanks around the input', async (username, secondFactor) => {
  jest.mocked(passkeys.sign).mockImplementation(signWithDemoKey);
  // Stored for the trader's account in every case, to show below whose login removes it.
  saveApiKey(TRADER_ID, STORED_KEY);
  await start();
  expect(await logIn(username, secondFactor())).toEqual({ success: true });
  await until(() => app.store.getState().user.username === username);
  expect(app.events).toEqual(['user_logged_in_with_username']);
  // Logging in with a password drops the API key saved for the same account: the trader's is gone,
  // while a login of another user leaves it alone.
  expect(readApiKey(TRADER_ID)).toEqual(username === 'trader' ? null : STORED_KEY);
  expect(app.client.getScopeStringFromAuthData()).toMatch(/ expires:8035200$/);
  // Looks at the last login request, as a login with a second factor may take more than one.
  const params = sent('public/login').at(-1)?.params;
  // Only the user with a second factor sends a proof. This includes the case without a method,
  // where the hidden code must still be used.
  expect(Object.keys(params ?? {}).includes('authorization_data')).toBe(username === 'secure_user');
});

test('a failed login tells wrong input from network failures', async () => {
  await start();
  expect(await logIn('trader', { password: 'wrong' })).toMatchObject({ success: false, error: { code: 13004 } });
  expect(await logIn('secure_user', { tfa: '000' })).toMatchObject({ success: false, error: { code: 12000 } });
  jest.mocked(passkeys.sign).mockRejectedValue(new Error('UserCancelled'));
  // Counted beforehand, because the two logins above have already sent requests. The expected
  // increase of one shows that nothing more is sent once the passkey prompt has failed.
  const attempts = sent('public/login').length;
  const unproved = await logIn('secure_user', { tfaMethod: 'passkey' });
  expect(unproved).toEqual({ success: false, error: new Error('passkeyError') });
  expect(sent('public/login')).toHaveLength(attempts + 1);
  // The login still counts as successful when the account summary that follows it fails.
  exchange.control.addFault({ method: 'private/get_account_summary', error: { code: 10028, message: 'busy' } });
  expect(await logIn('trader')).toEqual({ success: true });
  // Comes last because the exchange can't answer any login after this.
  await exchange.close();
  expect(await logIn('trader')).toMatchObject({ success: false, error: { message: 'no_answer' } });
});

const keyOf = (clientId: string) => {
  // A client id missing from the demo keys gets a secret that can't match, which makes the case
  // "unknown" a refused login.
  const secret = DEMO_API_KEYS.find((key) => key.clientId === clientId)?.clientSecret ?? 'wrong';
  return { accessKey: `${clientId} `, accessSecret: ` ${secret}` };
};

const WRONG_KEY = 'Wrong API credentials or the account has not been activated yet.';
const LACKS_RIGHTS =
  'Your API token requires at least read and write permissions for account, trade and wallet to log in to the mobile app.';

// The same key "demo-read" is accepted or refused depending on the toggle alone, whereas
// "demo-full" passes with the toggle off.
test.each([
  ['demo-read', true, undefined],
  ['demo-full', false, undefined],
  ['demo-read', false, LACKS_RIGHTS],
  ['demo-no-account', true, WRONG_KEY],
  ['unknown', true, WRONG_KEY],
])('the key %s, with limited ones allowed: %s', async (clientId, isApiKeyLimitedScopeLoginEnabled, complaint) => {
  await start({ isApiKeyLimitedScopeLoginEnabled });
  const key = keyOf(clientId);
  // A rejected login becomes undefined here, so one comparison covers both outcomes; the reason is
  // checked through the toast.
  const login = act(async () => (await app.hook.loginByApiKey(key).catch(() => undefined))?.id);
  expect(await login).toBe(complaint ? undefined : TRADER_ID);
  // Without a complaint this expects no toast at all, as the first entry of an empty list is
  // undefined.
  await until(() => app.toasts[0] === complaint);
  // A refused key must leave no session behind, even if the exchange itself had accepted it, as
  // with the limited key.
  expect(app.client.getAuthData() === null).toBe(complaint !== undefined);
  // The stored text still has the blanks as they were typed, so they are removed on reading.
  expect(MMKVStorage.getItem(`API_KEY_${TRADER_ID}`, true)).toBe(complaint ? null : JSON.stringify(key));
  // The blanks must not break later automatic logins
  if (!complaint) expect(readApiKey(TRADER_ID)?.accessKey).toBe(clientId);
});
