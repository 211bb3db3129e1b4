/*
 * Runs logOut and endAllLogins against a test app and checks two things: which requests go out, in
 * which order, and which saved logins and API keys are left. The push tests share giveToken, with
 * which a test decides when the device's push token arrives. The storage tests save logins by key
 * and, where needed, point the connection at one of them.
 */
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import { PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { readApiKey, saveApiKey } from '../../api-client/storage/storedApiKey';
import type { TokenSetRecord } from '../../api-client/types/tokens';
import { createTestApp } from '../../testing/createTestApp';
import { pushRegistration } from '../pushRegistration';
import { endAllLogins } from './endAllLogins';
import { logOut } from './logOut';

process.env.EXPO_PUBLIC_EXCHANGE_HOST = 'page';

const QUERY = 'private/push/get_expo_tokens';
const REMOVAL = 'private/push/unregister_expo_token';

/**
 * Set when readToken is called. Until a test calls it, the token stays pending and the logout
 * waits for it, up to its limit.
 */
let giveToken: (token: string) => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  window.pushStandIn = {
    isPhysicalDevice: true,
    osVersion: '14',
    prepareChannel: async () => {},
    askPermission: async () => true,
    readToken: () => new Promise((resolve) => (giveToken = resolve)),
    onTap: () => () => {},
  };
});
afterEach(() => {
  delete window.pushStandIn;
  jest.useRealTimers();
});

/**
 * Empties the list of sent requests after the login, so that the tests see only those of the
 * logout. The client's own logout is replaced by an entry in that list. What disappears from
 * storage is therefore the work of the sign-out functions.
 */
async function start(answers: Parameters<typeof createTestApp>[0] = {}, isLoggedIn = true) {
  const app = createTestApp(answers);
  if (isLoggedIn) await app.logIn();
  app.sent.length = 0;
  app.client.logout = async () => {
    app.sent.push('logout');
    return true;
  };
  return app;
}

const mine = { token: 'mine' };

// Only a token found in the exchange's list is unregistered. A refused query ends in the logged
// failure and a null answer stops at the optional chaining, and in both cases the logout still
// follows.
test.each<[what: string, answers: Record<string, unknown>, sent: string[]]>([
  ['that is registered', { [QUERY]: [{ token: 'other' }, mine], [REMOVAL]: 'ok' }, [QUERY, REMOVAL, 'logout']],
  ['that is not registered', { [QUERY]: [{ token: 'other' }] }, [QUERY, 'logout']],
  ['when the query is refused', {}, [QUERY, 'logout']],
  ['when the answer is empty', { [QUERY]: null }, [QUERY, 'logout']],
])('a logout ends the push notifications of a device %s', async (_, answers, sent) => {
  const app = await start(answers);
  const done = logOut(app.client);
  // logOut runs as far as reading the token before it first yields, so giveToken is already set
  // here.
  giveToken('mine');
  await done;
  expect(app.sent).toEqual(sent);
});

test('a logout waits three seconds for the push service, and nothing is sent after that', async () => {
  const app = await start({ [QUERY]: [mine] });
  void logOut(app.client);
  await jest.advanceTimersByTimeAsync(2999);
  expect(app.sent).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(app.sent).toEqual(['logout']);
  // The token comes after the limit. The function still waiting for it finds isOver set and
  // returns before its first query.
  giveToken('mine');
  await jest.advanceTimersByTimeAsync(1000);
  expect(app.sent).toEqual(['logout']);
});

test('a logout waits for a push registration in progress, which would otherwise outlast it', async () => {
  const app = await start({ [QUERY]: [mine], [REMOVAL]: 'ok' });
  let endRegistration = () => {};
  pushRegistration.start(
    new Promise<void>((resolve) => {
      endRegistration = resolve;
    }),
  );
  const done = logOut(app.client);
  giveToken('mine');
  // The token alone isn't enough, because it is awaited together with the registration. 100 ms is
  // well below the three-second limit, so the logout must still be waiting.
  await jest.advanceTimersByTimeAsync(100);
  expect(app.sent).toEqual([]);
  endRegistration();
  await done;
  expect(app.sent).toEqual([QUERY, REMOVAL, 'logout']);
});

test('without a login, the push registration is not touched', async () => {
  const app = await start({}, false);
  // No token is given here: without a login the function returns before it would read one.
  await logOut(app.client);
  expect(app.sent).toEqual(['logout']);
});

const key = { accessKey: 'k', accessSecret: 's' };

/** Saves a login with its API key and makes it the current one. */
async function saveLoginByKey(userId: number, name = `${userId}`): Promise<void> {
  const tokens = { access_token: 'a', refresh_token: 'r', expires_in: 1 } as TokenSetRecord;
  await mobileSessionsManager.setSessionData(name, tokens);
  mobileSessionsManager.setSessionInfo({ email: `${userId}`, username: `${userId}`, userId, isTest: false });
  saveApiKey(userId, key);
}

// Without a user on the connection, logOut takes the login marked as current. That is 8, the last
// one saved.
test('a logout deletes the API key of its own login only', async () => {
  const app = await start({}, false);
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  await logOut(app.client);
  expect([readApiKey(7), readApiKey(8)]).toEqual([key, null]);
});

test('a logout in one page deletes its own API key, not that of a newer login in another page', async () => {
  const app = await start();
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  // The connection belongs to 7 while storage has 8 as current, as if another page had logged in
  // since. The connection's name must decide.
  app.client.mainConnection.sessionName = '7';
  const done = logOut(app.client);
  giveToken('mine');
  await done;
  expect([readApiKey(7), readApiKey(8)]).toEqual([null, key]);
});

test('a logout also deletes a newer login of the same user, which has replaced this one in another page', async () => {
  const app = await start();
  await saveLoginByKey(7);
  app.client.mainConnection.sessionName = '7';
  await saveLoginByKey(8);
  // The same user under another name. The lookup for "7" must lead to "newer", which logOut then
  // removes itself because the names differ.
  await saveLoginByKey(7, 'newer');
  const done = logOut(app.client);
  giveToken('mine');
  await done;
  expect(mobileSessionsManager.getActiveSessions()).toEqual(['8']);
  expect([readApiKey(7), readApiKey(8)]).toEqual([null, key]);
});

test('ending all logins deletes every saved login and API key, but not the PIN', async () => {
  const app = await start({}, false);
  MMKVStorage.setItem(PIN_CODE_STORAGE_KEY, '1234', true);
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  // logOut deals with the current login, 8. The key of 7 goes only with forgetLogins.
  await endAllLogins(app.client);
  expect(mobileSessionsManager.getActiveSessionsInfo()).toEqual([]);
  expect([readApiKey(7), readApiKey(8)]).toEqual([null, null]);
  expect(MMKVStorage.getItem(PIN_CODE_STORAGE_KEY, true)).toBe('1234');
});
