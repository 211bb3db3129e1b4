import { MMKVStorage } from '../../api-client/storage/MMKVStorage.ts';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager.ts';
import { PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys.ts';
import { readApiKey, saveApiKey } from '../../api-client/storage/storedApiKey.ts';
import type { TokenSetRecord } from '../../api-client/types/tokens.ts';
import { createTestApp } from '../../testing/createTestApp';
import { pushRegistration } from '../pushRegistration';
import { endAllLogins } from './endAllLogins';
import { logOut } from './logOut';

process.env.EXPO_PUBLIC_EXCHANGE_HOST = 'page';

const QUERY = 'private/push/get_expo_tokens';
const REMOVAL = 'private/push/unregister_expo_token';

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

test.each<[what: string, answers: Record<string, unknown>, sent: string[]]>([
  ['with this device', { [QUERY]: [{ token: 'other' }, mine], [REMOVAL]: 'ok' }, [QUERY, REMOVAL, 'logout']],
  ['without this device', { [QUERY]: [{ token: 'other' }] }, [QUERY, 'logout']],
  ['that are refused', {}, [QUERY, 'logout']],
  ['of nobody', { [QUERY]: null }, [QUERY, 'logout']],
])('a logout takes this device off registered ones %s', async (_, answers, sent) => {
  const app = await start(answers);
  const done = logOut(app.client);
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
  giveToken('mine');
  await jest.advanceTimersByTimeAsync(1000);
  expect(app.sent).toEqual(['logout']);
});

test('a logout waits until the device is registered, or it would stay so', async () => {
  const app = await start({ [QUERY]: [mine], [REMOVAL]: 'ok' });
  let endRegistration = () => {};
  pushRegistration.start(
    new Promise<void>((resolve) => {
      endRegistration = resolve;
    }),
  );
  const done = logOut(app.client);
  giveToken('mine');
  await jest.advanceTimersByTimeAsync(100);
  expect(app.sent).toEqual([]);
  endRegistration();
  await done;
  expect(app.sent).toEqual([QUERY, REMOVAL, 'logout']);
});

test('without a login the push service is not asked', async () => {
  const app = await start({}, false);
  await logOut(app.client);
  expect(app.sent).toEqual(['logout']);
});

const key = { accessKey: 'k', accessSecret: 's' };

/** Makes it the current one. */
async function saveLoginByKey(userId: number): Promise<void> {
  const tokens = { access_token: 'a', refresh_token: 'r', expires_in: 1 } as TokenSetRecord;
  await mobileSessionsManager.setSessionData(`${userId}`, tokens);
  mobileSessionsManager.setSessionInfo({ email: `${userId}`, username: `${userId}`, userId, isTest: false });
  saveApiKey(userId, key);
}

test('a logout removes the API key of its login, and leaves that of another', async () => {
  const app = await start({}, false);
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  await logOut(app.client);
  expect([readApiKey(7), readApiKey(8)]).toEqual([key, null]);
});

test('a logout in one page removes its own API key, not that of the login that another page began since', async () => {
  const app = await start();
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  app.client.mainConnection.sessionName = '7';
  const done = logOut(app.client);
  giveToken('mine');
  await done;
  expect([readApiKey(7), readApiKey(8)]).toEqual([null, key]);
});

test('the end of all logins leaves none, and no key that leads to one; the PIN stays', async () => {
  const app = await start({}, false);
  MMKVStorage.setItem(PIN_CODE_STORAGE_KEY, '1234', true);
  await saveLoginByKey(7);
  await saveLoginByKey(8);
  await endAllLogins(app.client);
  expect(mobileSessionsManager.getActiveSessionsInfo()).toEqual([]);
  expect([readApiKey(7), readApiKey(8)]).toEqual([null, null]);
  expect(MMKVStorage.getItem(PIN_CODE_STORAGE_KEY, true)).toBe('1234');
});
