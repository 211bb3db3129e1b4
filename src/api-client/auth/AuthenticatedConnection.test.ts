/** @jest-environment node */
import { until } from '../../testing/until.ts';
import type { RequestFailure } from '../connection/connectionTypes.ts';
import { FakeExchange } from '../connection/testing/FakeExchange.ts';
import { MMKVStorage } from '../storage/MMKVStorage.ts';
import { MobileSessionsManager } from '../storage/MobileSessionsManager.ts';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from '../storage/storageKeys.ts';
import type { TokenSetRecord } from '../types/tokens.ts';
import { AuthenticatedConnection } from './AuthenticatedConnection.ts';
import type { Renewals } from './authTypes.ts';

const sessions = new MobileSessionsManager();
/**
 * Serves as the answer to binds, refreshes, switches and private requests alike. What differs
 * between the tests is the moment at which it arrives.
 */
const refusal = { code: 13009, message: 'unauthorized', data: { reason: 'session_not_found' } };

let exchange: FakeExchange;
let connection: AuthenticatedConnection;
let connections: AuthenticatedConnection[];
/**
 * Like `sessions`, this map is handed to each connection that a test creates, so that several
 * connections can act as pages on one device.
 */
let renewals: Renewals;
/**
 * Logins, logouts and disconnects go into one list, so that a test can also check their order.
 */
let events: string[];
let failures: RequestFailure[];
let consoleError: jest.SpyInstance;

/**
 * Both tokens start with the owner's name, so that an expectation can tell from a token whose it
 * is and whether it was refreshed.
 */
const tokensOf = (owner: string, members = {}): TokenSetRecord => ({
  access_token: `${owner}-access`,
  refresh_token: `${owner}-refresh`,
  expires_in: 900,
  scope: 'account:read_write',
  ...members,
});

const infoOf = (username: string) => ({
  email: `${username}@zolvant.example`,
  username,
  userId: 1,
  isTest: false,
});

/**
 * Writes to the storage past any connection, as another page would. The tests below rely on the
 * stored session becoming the device's current one.
 */
const store = (name: string, tokens: TokenSetRecord) => sessions.setSessionData(name, tokens);

/**
 * Acts as a login on another page, under the session name `other`. The tokens are stored first, as
 * `setSessionInfo` is told a user but no session name.
 */
async function logInElsewhere(owner: string) {
  await store('other', tokensOf(`${owner}-again`));
  sessions.setSessionInfo(infoOf(owner));
}

/**
 * Lists the binds of all connections in the order in which the exchange received them, refused
 * ones included. The last entry is thus the token that was tried last, not necessarily one that
 * was accepted.
 */
const boundTokens = () =>
  exchange.received.filter(({ method }) => method === 'public/bind_access_token').map(({ params }) => params);

/** Holds the exchange's answer to "public/auth" back until the test releases it. */
function heldBackAnswers() {
  // The key `refresh` appears once the exchange has answered. Tests wait for it to reach the
  // moment when new tokens have been issued but the connection does not know them yet.
  const answers: Record<string, () => void> = {};
  // Taken before the spy replaces the method, as the mock would otherwise call itself without end.
  const sendMessage = connection.sendMessage.bind(connection);
  jest.spyOn(connection, 'sendMessage').mockImplementation(async (method, params, options) => {
    const result = await sendMessage(method, params, options);
    // A login by API key goes through "public/auth" as well, but with another grant type. It is
    // not held back, so a newer login can overtake the refresh.
    if (params?.grant_type === 'refresh_token') await new Promise<void>((resolve) => (answers.refresh = resolve));
    return result as never;
  });
  return answers;
}

beforeEach(async () => {
  // `sessions` lives as long as the whole file. Without this, a test could restore the login that
  // the one before it had stored.
  MMKVStorage.clearAll();
  consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await FakeExchange.start();
  // A login gets tokens named after its `client_id`. A refresh appends "ed" to the token it was
  // sent: `anna-refresh` becomes the owner `anna-refreshed`, whose access token is
  // `anna-refreshed-access`. Each generation of tokens therefore has a name of its own.
  exchange.answers['public/auth'] = ({ grant_type, client_id, refresh_token }) => ({
    result: tokensOf(grant_type === 'refresh_token' ? `${refresh_token}ed` : String(client_id)),
  });
  events = [];
  failures = [];
  connections = [];
  renewals = new Map();
  // Must follow the assignments above: `createConnection` passes `renewals` on and adds the new
  // connection to `connections`.
  connection = createConnection();
  await connection.connect();
});

/**
 * Returns a connection that is set up but not connected: the test has to call `connect` itself.
 * With `replaced`, the new connection takes over that one's login before `init` runs.
 */
function createConnection(isTest = false, replaced?: AuthenticatedConnection): AuthenticatedConnection {
  const created = new AuthenticatedConnection();
  if (replaced) created.continueLoginOf(replaced);
  Object.assign(created.timings, { firstPauseMs: 5, longestPauseMs: 20 });
  created.storageDelayMs = 5;
  created.init({
    getConnectionDetails: async () => exchange.details(),
    callbacks: {
      // The bare reason is recorded here, while `onLogout` adds a prefix. After a logout, "logout"
      // therefore stands for the disconnect and "logout: logout" for the end of the login.
      onDisconnect: (_details, reason) => events.push(reason),
      onLogin: () => events.push('login'),
      onLogout: (reason) => events.push(`logout: ${reason}`),
      onRequestError: (failure) => failures.push(failure),
    },
    plugins: { sessionsManager: sessions, isTest, renewals },
  });
  connections.push(created);
  return created;
}

afterEach(() => {
  // Includes the connections that a test has created itself, and those it has already cleaned.
  for (const created of connections) created.clean();
  // Checked after each test: no token or secret may reach the console. The test credentials end in
  // these suffixes, which is how the pattern finds them. It looks at the first argument of each
  // call, which must be a string for `toMatch`.
  for (const [line] of consoleError.mock.calls) expect(line).not.toMatch(/-access|-refresh|-secret/);
  jest.restoreAllMocks();
});

const logIn = (owner: string) => connection.loginByApiKey({ client_id: owner, client_secret: `${owner}-secret` });

test('private requests wait for the login, public ones do not', async () => {
  // Not awaited, as it cannot settle before the login below.
  const positions = connection.sendMessage('private/get_positions');
  await connection.sendMessage('public/ticker');
  // Even an explicit attempt to send what is waiting must not let the private request out yet.
  connection.sendWaitingRequests();
  expect(exchange.methods).toEqual(['public/ticker']);

  await logIn('anna');
  await positions;
  // The order matters: the token is bound before the waiting request goes out.
  expect(exchange.methods.slice(-2)).toEqual(['public/bind_access_token', 'private/get_positions']);
  expect(events).toEqual(['login']);
});

test('refreshed tokens that arrive after a newer login are dropped', async () => {
  await logIn('anna');
  const answers = heldBackAnswers();
  const refreshed = connection.refreshSession();
  // From here on the exchange has issued new tokens for anna, but `refreshSession` is still
  // waiting for them.
  await until(() => 'refresh' in answers);
  await logIn('bert');
  answers.refresh?.();

  expect(await refreshed).toBe('undecided');
  expect(connection.getAuthData()?.access_token).toBe('bert-access');
  // A third entry would mean that anna's refreshed tokens had been bound over bert's login.
  expect(boundTokens()).toEqual([{ access_token: 'anna-access' }, { access_token: 'bert-access' }]);
  expect(await sessions.getCurrentSessionData()).toMatchObject([connection.sessionName, tokensOf('bert')]);
});

test('refreshed tokens that arrive during a login that then fails are kept', async () => {
  await logIn('anna');
  const answers = heldBackAnswers();
  const refreshed = connection.refreshSession();
  await until(() => 'refresh' in answers);
  let refuse = () => {};
  // Returning undefined leaves the request for bert's token without an answer. `refuse` sends the
  // error later under the same `id`, so the test decides when the login fails.
  exchange.answers['public/bind_access_token'] = ({ access_token }) => {
    if (access_token !== 'bert-access') return { result: 'ok' };
    const { id } = exchange.received.at(-1) ?? {};
    refuse = () => exchange.send(JSON.stringify({ id, error: refusal }));
    return undefined;
  };
  const login = logIn('bert').catch(() => {});
  // The first bind was anna's, the second is bert's. Now the refresh and the login are both open.
  await until(() => boundTokens().length === 2);
  // The refreshed tokens are released while the login is still undecided, and the refusal follows.
  // Dropping them because a login was under way would leave anna with the older tokens.
  answers.refresh?.();
  refuse();
  await login;
  expect(await refreshed).toBe('renewed');
  expect(await sessions.getCurrentSessionData()).toMatchObject([connection.sessionName, tokensOf('anna-refreshed')]);
});

test('refreshed tokens that arrive during a logout do not restore the session', async () => {
  await logIn('anna');
  const answers = heldBackAnswers();
  const refreshed = connection.refreshSession();
  await until(() => 'refresh' in answers);
  const loggedOut = connection.logout();
  await until(() => exchange.methods.includes('private/logout'));
  answers.refresh?.();
  // The late tokens have to be dealt with before the connection closes, as the logout must still
  // be running when they arrive.
  await refreshed;
  exchange.closeAll('logout');
  await loggedOut;
  expect(sessions.getActiveSessions()).toEqual([]);
});

test.each([
  ['a refused token', () => ({ error: refusal })],
  [
    'a connection cut during it',
    () => {
      // The request gets no answer at all, so the login has to fail through the broken connection.
      exchange.cut();
      return undefined;
    },
  ],
])('a login that fails because of %s leaves the stored session as it was', async (_name, answer) => {
  await logIn('anna');
  const stored = await sessions.getCurrentSessionData();
  exchange.answers['public/bind_access_token'] = answer;

  // Both kinds of failure reject with an object that has a `code`, the broken connection too.
  await expect(logIn('bert')).rejects.toHaveProperty('code');
  expect(await sessions.getCurrentSessionData()).toEqual(stored);
  expect(connection.sessionName).toBe(stored?.[0]);
  // The one login is anna's. The failed one was never reported to the app.
  expect(events.filter((event) => event === 'login')).toHaveLength(1);
});

test.each([
  [
    'that may not read the account is refused',
    tokensOf('anna', { scope: 'account:none trade:read' }),
    'insufficient_scopes',
  ],
  ['whose answer is empty may work a moment later', null, 'no_answer'],
])('a key %s', async (_name, result, message) => {
  exchange.answers['public/auth'] = () => ({ result });
  await expect(logIn('anna')).rejects.toMatchObject({ message });
  expect(connection.getAuthData()).toBeNull();
  // Both cases are noticed from the answer to "public/auth", before any token is bound.
  expect(boundTokens()).toEqual([]);
});

test('a refused switch to a subaccount resolves false, clears its stored flag and keeps the login', async () => {
  await logIn('anna');
  exchange.answers['public/exchange_token'] = () => ({ error: refusal });
  // Set in advance to show that the refused switch resets it. The storage holds strings, so the
  // cleared flag is the text "false", not a missing entry.
  MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'true');
  expect(await connection.loginToSubaccount({ accountId: 7 })).toBe(false);
  expect(MMKVStorage.getItem(IS_SWITCHING_FROM_MAIN_ACCOUNT)).toBe('false');
  expect(connection.getAuthData()?.access_token).toBe('anna-access');
  // Reported, the refusal would end the session
  expect(failures).toEqual([]);
});

test('without room on the device, a switch to a subaccount does not start, and the app is told', async () => {
  await logIn('anna');
  const exchangeToken = jest.spyOn(connection, 'exchangeToken');
  const onAccountNotStored = jest.fn();
  // Added after `init`, which works because the connection looks the callback up when it needs it.
  connection.originalAuthConCallbacks.onAccountNotStored = onAccountNotStored;
  jest.spyOn(MMKVStorage, 'hasRoom').mockReturnValueOnce(false);
  expect(await connection.loginToSubaccount({ accountId: 7 })).toBe(false);
  expect(onAccountNotStored).toHaveBeenCalledTimes(1);
  // The room is checked before the exchange is asked, so no tokens are issued that the device
  // could not keep.
  expect(exchangeToken).not.toHaveBeenCalled();
});

describe('tokens are refreshed', () => {
  const HOUR = 3_600_000;
  // Reads the arguments of `timer.set`: the name comes first, the period in ms fourth. Other
  // timers are left out, and setting the refresh timer twice would show up as two entries.
  const periods = (set: jest.SpyInstance) =>
    set.mock.calls.flatMap(([name, , , periodMs]) => (name === 'refresh_auth_token' ? [periodMs] : []));

  // Half of 900 s is 450,000 ms. Half of 8,035,200 s would be over 46 days, so the limit of six
  // hours applies. A creation time 5 hours ahead counts as age 0, or the period would be 9,450,000
  // ms. One 5 hours back leaves no time at all, so the minimum of 10,000 ms applies.
  test.each([
    ['after half of their validity', { expires_in: 900 }, 450_000],
    ['at least every six hours', { expires_in: 8_035_200 }, 6 * HOUR],
    ['at a normal rate when `expires_in` is missing', { expires_in: undefined }, 450_000],
    ['at most every ten seconds when `expires_in` is 0', { expires_in: 0 }, 10_000],
    [
      'after half of their validity when the clock was set back',
      { expires_in: 900, creationTimestamp: Date.now() + 5 * HOUR },
      450_000,
    ],
    [
      'at most every ten seconds when it was set forward',
      { expires_in: 900, creationTimestamp: Date.now() - 5 * HOUR },
      10_000,
    ],
  ])('%s', async (_name, members, expected) => {
    const set = jest.spyOn(connection.timer, 'set');
    await connection.handleTokens(tokensOf('anna', members));
    expect(periods(set)).toEqual([expected]);
  });

  // Neither answer says that the session has ended. The result is therefore "undecided" instead of
  // "refused", and the login stays.
  test.each([
    ['refused', { error: { code: 10028, message: 'too_many_requests' } }],
    ['answered by null', { result: null }],
  ])('again after a minute when the refresh was %s', async (_name, answer) => {
    await logIn('anna');
    exchange.answers['public/auth'] = () => answer;
    // Spied on after the login, whose own refresh timer would otherwise be in the list.
    const set = jest.spyOn(connection.timer, 'set');
    expect(await connection.refreshSession()).toBe('undecided');
    expect(periods(set)).toEqual([60_000]);
  });
});

test('a page uses the tokens that another one has refreshed, and never sends a refused refresh token again', async () => {
  await logIn('anna');
  const other = createConnection();
  await other.connect();
  // Nothing is passed between the two connections: the second one finds anna's session in the
  // shared storage.
  await other.restoreSession();
  const set = jest.spyOn(other.timer, 'set');
  // The access token in use, and how many refreshes the exchange has received from both pages
  // together.
  const state = () => [
    other.getAuthData()?.access_token,
    exchange.received.filter(({ params }) => params?.grant_type === 'refresh_token').length,
  ];
  await connection.refreshSession();
  // Renewed without a request: the count stays at 1, as the tokens that `connection` stored are
  // taken over.
  expect(await other.refreshSession()).toBe('renewed');
  expect(state()).toEqual(['anna-refreshed-access', 1]);

  exchange.answers['public/auth'] = () => ({ error: { code: 13004, message: 'invalid_credentials' } });
  expect(await other.refreshSession()).toBe('refused');
  // The third argument of the last `timer.set` is the step to run. Calling it directly saves
  // waiting for the period.
  const retry = set.mock.calls.at(-1)?.[2];
  await retry?.();
  // The refused refresh raised the count from 1 to 2. The retry found the same refresh token in
  // the storage and sent nothing.
  expect(state()).toEqual(['anna-refreshed-access', 2]);
  // Tokens stored under the same session name, as by another page, let the retry succeed, again
  // without a request.
  await store(other.sessionName, tokensOf('newer'));
  await retry?.();
  expect(state()).toEqual(['newer-access', 2]);

  await store(other.sessionName, tokensOf('newest'));
  await other.loginToSubaccount({ accountId: 7 });
  // The switch uses the refresh token from the storage, not `newer-refresh`, which the page had in
  // use.
  expect(exchange.received.at(-1)?.params).toEqual({ refresh_token: 'newest-refresh', subject_id: 7 });
});

test.each<[string, () => Promise<unknown>]>([
  ['switched to another account', () => connection.loginToSubaccount({ accountId: 7 })],
  ['logged in again', () => logInElsewhere('anna')],
])('two pages go on sharing their login after a third one has %s', async (_what, leave) => {
  exchange.answers['public/exchange_token'] = () => ({ result: tokensOf('subaccount') });
  await logIn('anna');
  sessions.setSessionInfo(infoOf('anna'));
  // `connection` is the third page, the one that leaves. These two restore the login that it has
  // stored.
  const pages = [createConnection(), createConnection()];
  for (const page of pages) {
    await page.connect();
    await page.restoreSession();
  }
  await leave();
  // The exchange grants one refresh and refuses the next. Both pages can be renewed only if the
  // second takes over what the first one got.
  const refreshed = [{ result: tokensOf('refreshed') }];
  exchange.answers['public/auth'] = () => refreshed.pop() ?? { error: refusal };
  for (const page of pages) {
    expect(await page.refreshSession()).toBe('renewed');
    expect(page.getAuthData()?.access_token).toBe('refreshed-access');
  }

  // A page that slept until the tokens which another one had got have expired, too
  refreshed.push({ result: tokensOf('newest') }, { result: tokensOf('newer') });
  // `pop` takes from the end, so the first page gets `newer`. The second page still has
  // `refreshed` and finds `newer` refused below. It must then refresh once more to reach `newest`,
  // the one token that is accepted.
  await pages[0]?.refreshSession();
  exchange.answers['public/bind_access_token'] = ({ access_token }) =>
    access_token === 'newest-access' ? { result: 'ok' } : { error: refusal };
  expect(await pages[1]?.restoreSession()).toMatchObject({ sessionRestored: true });
});

test.each<[string, () => unknown, isCurrent: boolean]>([
  ['it still is', () => {}, true],
  ['there is none', () => sessions.removeSessionsData(), true],
  ['another page has made a different login current', () => logInElsewhere('ben'), false],
])("a login that renews itself, and the device's current one: %s", async (_what, change, isCurrent) => {
  await logIn('anna');
  await change();
  // `isSameUser` marks a renewal, which must not take the place of a login that was chosen on
  // another page since.
  await connection.loginByApiKey({ client_id: 'anna', client_secret: 'anna-secret' }, { isSameUser: true });
  expect(sessions.getActiveSessions()).toContain(connection.sessionName);
  // The renewed login becomes current if it was before or if there is none. With ben's login
  // current it is stored beside it, as the line above checks.
  expect((await sessions.getCurrentSessionData())?.[0] === connection.sessionName).toBe(isCurrent);
});

test('a refresh whose turn comes after a newer login is dropped, and that one is refreshed in time', async () => {
  await logIn('anna');
  let begin = () => {};
  const turn = new Promise<void>((resolve) => (begin = resolve));
  // Replaces the queue for refreshes: each step starts once `begin` has been called. Bert's login
  // thus fits between the request for a turn and the turn itself.
  Object.assign(connection, { takeTurns: (_name: string, step: () => Promise<void>) => turn.then(step) });
  const refreshed = connection.refreshSession();
  await logIn('bert');
  begin();
  expect(await refreshed).toBe('undecided');
  // The timer belongs to bert's login. Dropping anna's refresh must not remove it, or bert's
  // tokens would expire unnoticed.
  expect(connection.timer.exists('refresh_auth_token')).toBe(true);
});

describe('restoring', () => {
  const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;

  test('keeps the age of the tokens, and refreshes them after half of the remaining time', async () => {
    // Stops the clock, so that the period below can be compared exactly.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now());
    const creationTimestamp = minutesAgo(10);
    await store('abc123', tokensOf('anna', { creationTimestamp }));
    const set = jest.spyOn(connection.timer, 'set');
    expect(await connection.restoreSession()).toEqual({ sessionRestored: true, sessionRecreated: false, error: '' });
    expect((await sessions.getCurrentSessionData())?.[1].creationTimestamp).toBe(creationTimestamp);
    const periodMs = set.mock.calls.find(([name]) => name === 'refresh_auth_token')?.[3];
    // The tokens are valid for 15 minutes, of which 10 have passed. Half of the remaining 5
    // minutes is 150,000 ms.
    expect(periodMs).toBe(150_000);
  });

  // At 14.5 of 15 minutes, too little time is left to start with. In the second case the tokens
  // are fresh, but the stored user belongs to the test network while the connection does not.
  test.each([
    ['tokens with half a minute left', minutesAgo(14.5), false],
    ['a session of the other network', minutesAgo(1), true],
  ])('leaves %s alone', async (_name, creationTimestamp, isTest) => {
    await store('abc123', tokensOf('anna', { creationTimestamp }));
    sessions.setSessionInfo({ ...infoOf('anna'), isTest });
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: false, sessionRecreated: false });
    expect(exchange.methods).toEqual([]);
  });

  test('leaves a session of the other network alone, even before its user is known', async () => {
    // No `setSessionInfo` follows, so the stored user cannot tell the network.
    await logIn('anna');
    const other = createConnection(true);
    await other.connect();
    expect(await other.restoreSession()).toMatchObject({ sessionRestored: false });
    // The one bind is anna's own login. The other connection sent none.
    expect(boundTokens()).toHaveLength(1);
  });

  // `left` lists the sessions that remain at the end. Its last entry must be the current one; with
  // an empty list there is no current session.
  test.each<[string, () => unknown, left: string[]]>([
    // That one stays current
    ['another user has logged in', () => logInElsewhere('ben'), ['own', 'other']],
    // Deletes the record of the older login
    ['the same user has logged in again', () => logInElsewhere('anna'), ['other']],
    [
      'the same user has logged in and out again',
      async () => {
        await logInElsewhere('anna');
        await sessions.removeSessionsData();
      },
      [],
    ],
  ])("after a break, the page's own login: %s on another page", async (_what, change, left) => {
    await connection.handleTokens(tokensOf('anna'), { sessionNameToSet: 'own' });
    sessions.setSessionInfo(infoOf('anna'));
    exchange.cut();
    await until(() => events.length);
    // Emptied so that the last expectation covers what follows: going on with its own login after
    // a break is neither a login nor a logout to the app.
    events.length = 0;
    await change();
    await until(() => connection.isOpen);
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: true });
    await connection.refreshSession();
    // In the last two cases the record of this login is gone from the storage, yet the page can
    // still restore and refresh it.
    expect(boundTokens().at(-1)).toEqual({ access_token: 'anna-refreshed-access' });
    expect(sessions.getActiveSessions()).toEqual(left);
    expect((await sessions.getCurrentSessionData())?.[0]).toBe(left.at(-1));
    expect(events).toEqual([]);
  });

  test.each([
    ['keeps the login that it had, whichever is current on the device', false],
    ['restores no login on the other network', true],
  ])('a page that replaces its connection %s', async (_what, isTest) => {
    await logIn('anna');
    sessions.setSessionInfo(infoOf('anna'));
    await logInElsewhere('ben');
    connection.clean();
    const next = createConnection(isTest, connection);
    await next.connect();
    expect(await next.restoreSession()).toMatchObject({ sessionRestored: !isTest });
    // `slice(1)` skips the bind of anna's first login. What remains shows that ben's login,
    // although current on the device, was not used.
    expect(boundTokens().slice(1)).toEqual(isTest ? [] : [{ access_token: 'anna-access' }]);
    expect(next.hasUser).toBe(!isTest);
  });

  /** Logs in, and switches a second page of the same login to a subaccount. */
  async function openPageInSubaccount() {
    exchange.answers['public/exchange_token'] = () => ({ result: tokensOf('subaccount') });
    await logIn('anna');
    sessions.setSessionInfo(infoOf('anna'));
    const other = createConnection();
    await other.connect();
    await other.restoreSession();
    await other.loginToSubaccount({ accountId: 7 });
    return other;
  }

  test('after a break keeps each of two pages in its own account, whichever refreshed the tokens last', async () => {
    const other = await openPageInSubaccount();
    await connection.refreshSession();
    // The next start opens the account that was chosen last
    expect(await sessions.getCurrentSessionData()).toMatchObject([connection.sessionName, tokensOf('subaccount')]);

    exchange.cut();
    for (const [page, owner] of [
      [connection, 'anna-refreshed'],
      [other, 'subaccount'],
    ] as const) {
      // A break takes the tokens out of use on both pages. Each has to be connected again before
      // it can restore its login.
      await until(() => !page.getAuthData() && page.isOpen);
      expect(await page.restoreSession()).toMatchObject({ sessionRestored: true });
      expect(boundTokens().at(-1)).toEqual({ access_token: `${owner}-access` });
    }
    expect(events.filter((event) => event.startsWith('logout'))).toEqual([]);
  });

  test('leaves the account alone that another page has chosen, once the own session is lost', async () => {
    await openPageInSubaccount();
    // Ends this page's session while the subaccount's is still stored. Picking that one up would
    // move the page to another account unasked.
    await connection.endSession();
    await until(() => connection.isOpen);
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: false });
  });

  test('succeeds on a new connection, although the previous one broke before its turn to refresh the tokens', async () => {
    await store('abc123', tokensOf('anna'));
    // With the stored token refused, restoring depends on a refresh and therefore on its turn.
    exchange.answers['public/bind_access_token'] = ({ access_token }) =>
      access_token === 'anna-access' ? { error: refusal } : { result: 'ok' };
    let begin = () => {};
    const turn = new Promise<void>((resolve) => (begin = resolve));
    const takeTurns = jest.fn((_name: string, step: () => Promise<void>) => turn.then(step));
    Object.assign(connection, { takeTurns });
    // Not awaited: its connection is cut while it waits for its turn.
    void connection.restoreSession();
    await until(() => takeTurns.mock.calls.length);
    exchange.cut();
    // Waits for the disconnect as well, as `isOpen` alone could still be true from the old
    // connection.
    await until(() => events.length && connection.isOpen);
    const restored = connection.restoreSession();
    // Releases both attempts at once. The step left over from the broken connection must not spoil
    // the second one.
    begin();
    expect(await restored).toMatchObject({ sessionRestored: true });
  });

  test('refreshes the tokens once if the exchange refuses them', async () => {
    await store('abc123', tokensOf('anna'));
    exchange.answers['public/bind_access_token'] = ({ access_token }) =>
      access_token === 'anna-access' ? { error: refusal } : { result: 'ok' };
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: true });
    expect(await sessions.getCurrentSessionData()).toMatchObject(['abc123', tokensOf('anna-refreshed')]);
    // The refusal was overcome by the refresh, so the app is not told.
    expect(failures).toEqual([]);
  });

  test('after a long break keeps the login of two pages, of which only one can refresh the expired tokens', async () => {
    await logIn('anna');
    sessions.setSessionInfo(infoOf('anna'));
    const other = createConnection();
    await other.connect();
    await other.restoreSession();
    exchange.answers['public/bind_access_token'] = ({ access_token }) =>
      access_token === 'anna-access' ? { error: refusal } : { result: 'ok' };
    // One refresh succeeds and a second is refused, as if the refresh token had been used up. The
    // page that comes second must use the tokens of the first.
    const refreshed = [{ result: tokensOf('refreshed') }];
    exchange.answers['public/auth'] = () =>
      refreshed.pop() ?? { error: { code: 13004, message: 'invalid_credentials' } };
    exchange.cut();
    const pages = [connection, other];
    await until(() => pages.every((page) => !page.getAuthData() && page.isOpen));
    // Started together, so that both pages compete for the one refresh.
    const restored = await Promise.all(pages.map((page) => page.restoreSession()));
    expect(restored.map(({ sessionRestored }) => sessionRestored)).toEqual([true, true]);
    expect(pages.map((page) => page.getAuthData()?.access_token)).toEqual(['refreshed-access', 'refreshed-access']);
    expect(failures).toEqual([]);
  });

  test.each([
    ['the refresh is refused', { error: { code: 13004, message: 'invalid_credentials' } }],
    ['the refreshed tokens are refused', { result: tokensOf('refreshed') }],
  ])('reports the error if %s too, and deletes the session', async (_what, answer) => {
    await store('abc123', tokensOf('anna'));
    sessions.setSessionInfo(infoOf('anna'));
    exchange.answers['public/bind_access_token'] = () => ({ error: refusal });
    exchange.answers['public/auth'] = () => answer;
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: false });
    // The app gets the first refusal, once. The error of the refresh that was tried in between is
    // not reported.
    expect(failures.map(({ response }) => response.error)).toEqual([refusal]);
    // The record may be deleted only after `restoreSession` has resolved, so the test waits for
    // it.
    await until(() => sessions.getActiveSessions().length === 0);
    expect(connection.isOpen).toBe(true);
  });

  const breakOff = () => {
    exchange.cut();
    return undefined;
  };
  test.each([
    ['public/bind_access_token', 'the connection breaks', breakOff],
    ['public/auth', 'the connection breaks', breakOff],
    ['public/auth', 'the answer is empty', () => ({ result: null })],
  ])('keeps the session when at %s %s', async (method, _what, answer) => {
    await store('abc123', tokensOf('anna'));
    // Refusing the stored token forces a refresh, which leads to "public/auth". The next line must
    // come second, as in the first case it replaces this very answer.
    exchange.answers['public/bind_access_token'] = () => ({ error: refusal });
    exchange.answers[method] = answer;
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: false });
    expect(failures).toEqual([]);
    // A broken connection or an empty answer does not prove that the session has ended, so its
    // tokens stay for another attempt.
    expect(await sessions.getCurrentSessionData()).toMatchObject(['abc123', tokensOf('anna')]);
  });
});

test('a session that the exchange no longer knows ends, unless the app keeps it', async () => {
  exchange.answers['private/get_positions'] = () => ({ error: refusal });
  await logIn('anna');
  connection.originalAuthConCallbacks.onUnauthorized = () => ({ stayLoggedIn: true });
  // The request fails in any case. The callback decides about the session, not about the request.
  await expect(connection.sendMessage('private/get_positions')).rejects.toEqual(refusal);
  expect(sessions.getActiveSessions()).toHaveLength(1);

  // A callback that fails counts as one that does not keep the session.
  connection.originalAuthConCallbacks.onUnauthorized = () => Promise.reject(new Error('no key'));
  await expect(connection.sendMessage('private/get_positions')).rejects.toEqual(refusal);
  // Ending the session also replaces the connection: the exchange has then seen two.
  await until(() => exchange.connections === 2 && connection.isOpen);
  expect(sessions.getActiveSessions()).toEqual([]);
  expect(connection.getAuthData()).toBeNull();
});

describe('logging out', () => {
  test('without a session sends nothing', async () => {
    // Stored, but never restored by this connection. The logout deletes it without a request, as
    // no token has been bound.
    await store('abc123', tokensOf('anna'));
    expect(await connection.logout()).toBe(true);
    expect(sessions.getActiveSessions()).toEqual([]);
    expect(exchange.methods).toEqual([]);
  });

  test("deletes the page's own login, not the one that another page has made current", async () => {
    // The exchange in these tests does not close the connection after a logout by itself, so the
    // logout ends by this timeout.
    connection.logoutTimeoutMs = 20;
    await connection.restoreSession();
    await logIn('anna');
    // Read before the logout, to compare it with the name that was sent.
    const { sessionName } = connection;
    await store('other', tokensOf('ben'));
    await connection.logout();
    expect(sessions.getActiveSessions()).toEqual(['other']);
    expect(await sessions.getCurrentSessionData()).toMatchObject(['other', tokensOf('ben')]);
    // Names one session, so that the exchange does not end ben's as well.
    expect(exchange.received.at(-1)?.params).toEqual({ session_names: [sessionName] });
    // Nor does it continue with that one
    await until(() => connection.isOpen);
    expect(await connection.restoreSession()).toMatchObject({ sessionRestored: false });
  });

  test("deletes the page's own login after another page has ended the device's current one", async () => {
    connection.logoutTimeoutMs = 20;
    await logIn('anna');
    await store('other', tokensOf('ben'));
    // Removes `other`, which is current. Anna's session remains stored without being current, and
    // the logout has to find it by its own name.
    await sessions.removeSessionsData();
    await connection.logout();
    expect(sessions.getActiveSessions()).toEqual([]);
  });

  test('completes even if the exchange leaves the connection open', async () => {
    connection.logoutTimeoutMs = 20;
    await logIn('anna');
    const { sessionName } = connection;
    expect(await connection.logout()).toBe(true);
    expect(exchange.received.at(-1)).toMatchObject({
      method: 'private/logout',
      params: { session_names: [sessionName] },
    });
    // The app hears of the logout twice, before and after the disconnect, whose reason is the bare
    // "logout" between them.
    expect(events).toEqual(['login', 'logout: logout', 'logout', 'logout: logout']);
    await until(() => connection.isOpen);
    expect(connection.getAuthData()).toBeNull();
    // `exists` gives undefined, not false, for a timer that is not set. One left over would go on
    // refreshing after the logout.
    expect(connection.timer.exists('refresh_auth_token')).toBeUndefined();
  });
});
