/*
 * Runs the Google login and the setup of new keys against a local exchange, through the app's real
 * hooks. Each test starts a new exchange and app with cleared storage, and replaces only the
 * Google step that reads a code. A login or activation that needs a second factor remains pending
 * until `confirm` answers the sheet, so the tests start it first, then confirm, and only then
 * await its result.
 */
import { act } from '@testing-library/react';
import { totpCode } from '../../../local-exchange/accounts/totp';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { socialLogin } from '../oauth/socialLogin';
import { useOAuth } from '../oauth/useOAuth';
import { useKeyActivation } from './useKeyActivation';

/**
 * Must be the secret that the exchange has for the `secure` account, since `confirm` derives its
 * default codes from it.
 */
const SECRET = 'JBSWY3DPEHPK3PXP';

/**
 * `ofVisitor` sets up a key during a Google login that isn't complete yet, `ofUser` for someone
 * already logged in.
 */
const useHooks = () => ({
  ...useOAuth(),
  ofVisitor: useKeyActivation({ provider: 'google' }),
  ofUser: useKeyActivation(),
});

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useHooks>>;

beforeEach(async () => {
  MMKVStorage.clearAll();
  // The failures provoked here would otherwise fill the test output with log messages.
  for (const level of ['info', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, useHooks);
  await until(() => app.status.initialized);
});

// Also puts back `readCode`, which `comeAs` replaces.
afterEach(() => jest.restoreAllMocks());

/**
 * Makes each code differ from the one before: the first ends in #1, the next in #2, also across
 * tests.
 */
let lastCode = 0;
const comeAs = (name: string) =>
  jest.spyOn(socialLogin.google, 'readCode').mockImplementation(async () => `${name}@zolvant.example#${++lastCode}`);

/** Enters a code in the confirmation sheet once it opens. */
async function confirm(code = totpCode(SECRET, Date.now())): Promise<void> {
  // The sheet opens some time after the login starts, so `accept` and the challenge can only be
  // read after this wait.
  await until(() => Boolean(app.confirmations.getShown()?.isOpen));
  const { accept, requirement } = app.confirmations.getShown() ?? {};
  await act(async () => accept?.({ challenge: requirement?.challenge ?? '', authorization_data: code }));
}

test('a login with Google asks for the second factor, and succeeds only once the exchange confirms it', async () => {
  comeAs('secure');
  const wrong = app.hook.loginOAuth('google');
  await confirm('000000');
  expect(await wrong).toBeUndefined();

  // The code is right this time, but the exchange asks again instead of confirming. That must not
  // leave a session behind, as the check for null shows.
  exchange.control.askSecondFactorTwice({ account: 'secure_user' });
  const unconfirmed = app.hook.loginOAuth('google');
  await confirm();
  expect(await unconfirmed).toBeUndefined();
  expect(app.client.getAuthData()).toBeNull();

  const right = app.hook.loginOAuth('google');
  await confirm();
  expect(await right).toEqual({ status: 'success' });
  await until(() => app.store.getState().user.username === 'secure_user');
});

test.each([
  ['nobody', 'No account found for this email. You may need to register first.'],
  [
    'trader',
    'You have disabled Google login for your account. You can log in with your password or reset it using the Forgot your password form.',
  ],
])('%s reads why the login with Google failed', async (name, text) => {
  const { client } = app;
  // Logs in by API key just to switch Google login off for this account, which the `trader` case
  // needs. The `nobody` case fails for lack of an account either way.
  await act(() => client.loginByApiKey({ client_id: 'demo-full', client_secret: 'demo-full-secret' }));
  await client.setAccountSettings({ google_login: false });
  comeAs(name);
  expect(await app.hook.loginOAuth('google')).toBeUndefined();
  await until(() => app.toasts[0] === text);
});

test('a login with Google that fails is reported, and one that the user cancels is not', async () => {
  // A null code stands for a user who cancelled, the rejection below for a failure on the device.
  // Neither may send a request to the exchange.
  const readCode = jest.spyOn(socialLogin.google, 'readCode').mockResolvedValue(null);
  const logIn = () => act(() => app.hook.loginOAuth('google'));
  expect(await logIn()).toBeUndefined();
  readCode.mockRejectedValue(new Error('no Play services'));
  expect(await logIn()).toBeUndefined();
  await until(() => app.toasts.length > 0);
  expect(exchange.control.requests({ method: 'public/get_oauth_token' })).toEqual([]);

  comeAs('trader');
  exchange.control.addFault({ method: 'public/get_oauth_token', error: { code: 11049, message: 'bad_arguments' } });
  expect(await logIn()).toBeUndefined();
  await until(() => app.toasts.length > 1);
  // Three attempts but two toasts: the cancelled one showed nothing.
  expect(app.toasts).toEqual(Array(2).fill('Your request was not carried out. Please try again.'));
});

test('a first login with Google needs a second factor, which can be set up after a reconnect', async () => {
  comeAs('trader');
  expect(await app.hook.loginOAuth('google')).toEqual({ status: 'tfaSetup' });
  // Refusing comes before dropping, so that the client can't reconnect until `clearFaults`.
  // Otherwise the wait for a closed connection could miss the gap.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !app.client.mainConnection.isOpen);
  exchange.control.clearFaults();
  await until(() => app.client.mainConnection.isOpen);

  const { ofVisitor } = app.hook;
  const { secret = '', activation_challenge } = await ofVisitor.getActivationData({ type: 'tfa', name: 'main' });
  const key = { type: 'tfa' as const, name: 'main', activation_challenge };
  // A wrong code must not use up the activation: the same challenge is accepted below with the
  // right one.
  await expect(ofVisitor.activate({ ...key, tfa_confirmation: '000000' })).rejects.toMatchObject({ code: -32602 });
  await ofVisitor.activate({ ...key, tfa_confirmation: totpCode(secret, Date.now()) });

  const login = app.hook.loginOAuth('google');
  await confirm(totpCode(secret, Date.now()));
  expect(await login).toEqual({ status: 'success' });
});

test('a new key exists once the exchange accepted it, even if its status fails to load', async () => {
  comeAs('secure');
  const login = app.hook.loginOAuth('google');
  await confirm();
  await login;
  const addKey = async (name: string) => {
    const { ofUser } = app.hook;
    const { secret = '', activation_challenge } = await ofUser.getActivationData({ type: 'tfa', name });
    // This code comes from the new key's secret, while `confirm` below uses the key that the
    // account already has.
    const tfa_confirmation = totpCode(secret, Date.now());
    const added = ofUser.activate({ type: 'tfa', name, activation_challenge, tfa_confirmation });
    // Handles a rejection that arrives while `confirm` is still awaited, which would otherwise
    // count as unhandled. The caller still gets it from the returned promise.
    added.catch(() => {});
    await confirm();
    return added;
  };
  exchange.control.addFault({ method: 'private/get_security_keys_status', error: { code: 10028, message: 'busy' } });
  expect(await addKey('Second')).toBeTruthy();
  exchange.control.askSecondFactorTwice({ account: 'secure_user' });
  await expect(addKey('Third')).rejects.toThrow('not confirmed');
  const names = (await app.client.listSecurityKeys()).map(({ name }) => name);
  // `Second` exists although its status failed to load, and `Third`, never confirmed, doesn't.
  expect(names).toEqual(['Authenticator', 'Passkey', 'Second']);
});
