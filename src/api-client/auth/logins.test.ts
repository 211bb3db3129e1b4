/** @jest-environment node */
import { DEMO_API_KEYS } from '../../../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../../../local-exchange/accounts/totp.ts';
import type { RunningExchange } from '../../../local-exchange/server.ts';
import { startTestExchange } from '../../testing/startTestExchange.ts';
import { until } from '../../testing/until.ts';
import { createTestClient } from '../client/testing/createTestClient.ts';
import type { ZolvantClient } from '../client/ZolvantClient.ts';
import { MMKVStorage } from '../storage/MMKVStorage.ts';
import { MobileSessionsManager } from '../storage/MobileSessionsManager.ts';

/**
 * Runs a test client against a local exchange and follows each login from the call to the stored
 * session. The callbacks write every login, subaccount switch, logout and anonymous start into the
 * shared `events` list, and the tests compare that list with the account the exchange reports.
 * `start` replaces the client but keeps the stored sessions, so calling it again within a test
 * acts as a restart of the app. Faults, dropped connections and clock moves on the exchange create
 * the breaks that a session must survive or end with.
 */
const sessions = new MobileSessionsManager();
const MINUTE = 60_000;

let exchange: RunningExchange;
let client: ZolvantClient;
let events: string[];

/** Starts a client with the sessions stored so far. Resolves once it is logged in or anonymous. */
async function start(): Promise<void> {
  // The callbacks push into whatever list `events` holds at that moment, so the previous client is
  // cleaned before the list is replaced. Otherwise a late event of the old client could land in
  // the new list.
  client?.clean();
  events = [];
  client = createTestClient(exchange, {
    callbacks: {
      onLogin: () => events.push('login'),
      onLoginToSubaccount: () => events.push('subaccount'),
      onAnonymous: () => events.push('anonymous'),
      onLogout: () => events.push('logout'),
    },
  });
  await client.connect();
  await until(() => events.length > 0);
}

async function logIn(email: string, password: string, authorization_data?: string) {
  // The answer to the hello carries the challenge fields, which are spread unchanged into the
  // second step. Both calls read `client` when they run, so a login follows the latest `start`.
  const hello = await client.loginHello({ email, lang: 'en' });
  return client.loginAuthenticate({ ...hello, password, authorization_data, scope: 'expires:8035200' });
}

const logInAsTrader = () => logIn('trader@zolvant.example', 'Trader-demo-1');
const whoAmI = async () => (await client.getAccountSummaryByCurrency({ currency: 'BTC', extended: true })).username;

// The storage is cleared before the client starts, so each test begins without a session and with
// 'anonymous' as the first entry in `events`.
beforeEach(async () => {
  exchange = await startTestExchange();
  MMKVStorage.clearAll();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await start();
});

afterEach(() => jest.restoreAllMocks());

test('a login sent while the client is still connecting waits for it', async () => {
  client.clean();
  // Not awaited on purpose: `start` runs synchronously until it waits for `connect`, so `client`
  // is already the new, still connecting one when the login is sent on the next line.
  const started = start();
  expect(await logInAsTrader()).toBe('ok');
  await started;
  expect(await whoAmI()).toBe('trader');
  expect(events).toContain('login');
});

describe.each([
  ['a password', 'trader', 'Trader-demo-1', undefined],
  ['a proof of the password', 'srp_user', 'Srp-demo-1', undefined],
  ['a proof and a code', 'secure_user', 'Secure-demo-1', 'JBSWY3DPEHPK3PXP'],
])('%s', (_name, username, password, secret) => {
  const email = `${username.replace('_user', '')}@zolvant.example`;
  // A function, so that the code is calculated at the moment of the login and not when the table
  // is read. Without a secret it gives undefined, and no code is sent.
  const code = () => secret && totpCode(secret, Date.now());

  test('logs in', async () => {
    expect(await logIn(email, password, code())).toBe('ok');
    expect(await whoAmI()).toBe(username);
    expect(events).toEqual(['anonymous', 'login']);
    expect(client.getScopeStringFromAuthData()).toMatch(/ session:[0-9a-z]{6} expires:8035200$/);
  });

  test('does not log in when it is wrong', async () => {
    // The code of the second factor stays right here, so the refusal is due to the password alone.
    await expect(logIn(email, `${password}!`, code())).rejects.toMatchObject({ code: 13004 });
    expect(client.getAuthData()).toBeNull();
    expect(events).toEqual(['anonymous']);
  });
});

test('an API key logs in with its own scopes, a wrong one does not', async () => {
  await client.loginByApiKey({ client_id: 'demo-read', client_secret: 'demo-read-secret' });
  expect(await whoAmI()).toBe('trader');
  // The trailing space matters: 'trade:read_write' would also contain 'trade:read', but not with a
  // space after it.
  expect(client.getScopeStringFromAuthData()).toContain('trade:read ');
  const [{ clientId: client_id } = { clientId: '' }] = DEMO_API_KEYS;
  await expect(client.loginByApiKey({ client_id, client_secret: 'guess' })).rejects.toMatchObject({ code: 13004 });
  // The refused key must not disturb the session that is already in use.
  expect(await whoAmI()).toBe('trader');
});

test('a login whose connection is cut fails, and the next one works', async () => {
  exchange.control.addFault({ method: 'public/bind_access_token', isLost: true, once: true });
  const login = logInAsTrader();
  // Waits until the request has reached the exchange, so that the cut hits exactly this step, with
  // the login still open.
  await until(() => exchange.control.requests({ method: 'public/bind_access_token' }).length === 1);
  exchange.control.dropConnections();
  await expect(login).rejects.toMatchObject({ message: 'no_answer' });
  // The second 'anonymous' comes from the automatic reconnect. It shows that the interrupted login
  // left no session that the client would restore.
  await until(() => events.length === 2);
  expect(events).toEqual(['anonymous', 'anonymous']);
  expect(await logInAsTrader()).toBe('ok');
  expect(await whoAmI()).toBe('trader');
});

test('the next start uses refreshed tokens', async () => {
  await logInAsTrader();
  const before = client.getAuthData()?.access_token;
  expect(await client.mainConnection.refreshSession()).toBe('renewed');
  const after = client.getAuthData()?.access_token;
  expect(after).not.toBe(before);
  await start();
  expect(events).toEqual(['login']);
  // An equal token shows that the refreshed tokens were stored, and that this start used them
  // without another refresh.
  expect(client.getAuthData()?.access_token).toBe(after);
});

test('a start refreshes tokens that have expired, and deletes a session that the exchange has ended', async () => {
  await client.loginByApiKey({ client_id: 'demo-full', client_secret: 'demo-full-secret' });
  exchange.control.moveClock({ ms: 20 * MINUTE });
  await start();
  expect(events).toEqual(['login']);
  expect(await whoAmI()).toBe('trader');

  // The old client is stopped first, so that it cannot react to the ended session itself. The
  // stored session is then left for the next start to find.
  client.clean();
  exchange.control.endSessions({ account: 'trader' });
  await start();
  // `start` resolves at the first event of any kind, so the test waits for 'anonymous' separately,
  // and then for the deletion from the storage.
  await until(() => events.includes('anonymous'));
  await until(() => sessions.getActiveSessions().length === 0);
  expect(client.getAuthData()).toBeNull();
});

test('a switch to a subaccount survives a restart', async () => {
  await logInAsTrader();
  const hedge = (await client.getSubaccounts()).find(({ username }) => username === 'trader_hedge');
  // If the subaccount is missing, the id falls back to 0, so the test fails at the switch and not
  // with a type error.
  expect(await client.loginToSubaccount({ accountId: hedge?.id ?? 0 })).toBe(true);
  expect(events).toEqual(['anonymous', 'login', 'subaccount']);
  await start();
  expect(await whoAmI()).toBe('trader_hedge');
  expect(await client.loginToSubaccount({ accountId: 1 })).toBe(false);
  expect(await whoAmI()).toBe('trader_hedge');
});

test('a logout ends the session on the device and at the exchange', async () => {
  await logInAsTrader();
  // Read before the logout, as the token is needed afterwards to check that the exchange no longer
  // accepts it.
  const refreshToken = client.getAuthData()?.refresh_token ?? '';
  expect(await client.logout()).toBe(true);
  await until(() => events.at(-1) === 'anonymous');
  // Only the first three entries are compared, because `onLogout` can be called twice for one
  // logout.
  expect(events.slice(0, 3)).toEqual(['anonymous', 'login', 'logout']);
  await expect(client.mainConnection.refreshToken(refreshToken)).rejects.toMatchObject({ code: 13009 });
  await start();
  expect(events).toEqual(['anonymous']);
});

test('a logout also ends a session that is just being restored after a break', async () => {
  await logInAsTrader();
  // The login above has already sent a bind request. Without forgetting it, the wait below would
  // end before the reconnect has sent its own.
  exchange.control.forgetRequests();
  exchange.control.addFault({ method: 'public/bind_access_token', isHeld: true });
  exchange.control.dropConnections();
  await until(() => exchange.control.requests({ method: 'public/bind_access_token' }).length === 1);
  // The logout starts while the bind request is still held, and its promise is awaited only after
  // the fault is cleared. This places it in the middle of the restore.
  const loggedOut = client.logout();
  exchange.control.clearFaults({ method: 'public/bind_access_token' });
  expect(await loggedOut).toBe(true);
  expect(sessions.getActiveSessions()).toEqual([]);
  expect(exchange.control.requests({ method: 'private/logout' })).toHaveLength(1);
});
