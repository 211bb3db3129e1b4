/*
 * Checks which logins the device lists, restores and deletes, on the in-memory stores that
 * `MMKVStorage` has until it is opened. `login` takes the two steps of a login: storing the tokens
 * makes the session current, and storing its user gets it listed. All managers here read the same
 * entries, so the stores are emptied before each test.
 */
import { MMKVStorage } from './MMKVStorage.ts';
import { MobileSessionsManager } from './MobileSessionsManager.ts';
import { IS_SWITCHING_FROM_MAIN_ACCOUNT } from './storageKeys.ts';
import { VirtualSessionManager } from './VirtualSessionManager.ts';

/**
 * There is no `isTest` here, so the network of a session is unknown until its user is stored.
 */
const tokens = (access_token: string) => ({ access_token, refresh_token: 'r', expires_in: 900, scope: 'account:read' });
const ann = { email: 'ann@zolvant.example', username: 'ann', userId: 1, isTest: false };

const manager = new MobileSessionsManager();

/**
 * The order matters: without a name, `setSessionInfo` takes the current session, which
 * `setSessionData` sets, and throws if there is none.
 */
async function login(name: string, info: typeof ann) {
  await manager.setSessionData(name, tokens(name));
  manager.setSessionInfo(info);
}

beforeEach(() => MMKVStorage.clearAll());

test('the last login is the current one, with its newest tokens, and is listed once', async () => {
  await manager.setSessionData('a', tokens('old'));
  await manager.setSessionData('a', tokens('new'));
  expect(manager.getActiveSessions()).toEqual(['a']);
  expect(await manager.getCurrentSessionData()).toEqual(['a', expect.objectContaining({ access_token: 'new' })]);
  expect(await manager.getSessionIdsToInvalidate()).toEqual(['a']);
  // Its user is not known yet
  expect(manager.getActiveSessionsInfo()).toEqual([]);
  expect(await manager.getSessionDataByName('a')).toBeNull();
});

test('tokens that are stored again keep their age', async () => {
  await manager.setSessionData('a', { ...tokens('a'), creationTimestamp: 5 });
  expect((await manager.getCurrentSessionData())?.[1].creationTimestamp).toBe(5);
});

test('a login replaces the older one of the same e-mail on the same network only', async () => {
  await login('old', ann);
  await login('test', { ...ann, isTest: true });
  // When its user is stored, 'old' has the same e-mail and `isTest`, so it is deleted. 'test' has
  // the same e-mail but another network, so it stays.
  await login('new', ann);
  expect(manager.getActiveSessionsInfo()).toEqual([
    { ...ann, isTest: true, name: 'test', isSwitchingFromMainAccount: false, isCurrent: false },
    { ...ann, name: 'new', isSwitchingFromMainAccount: false, isCurrent: true },
  ]);
  expect(manager.getSessionInfoAndData('old')).toBeUndefined();
});

test('the flag stored by the account switcher is used once', async () => {
  // The flag is in the unencrypted store, unlike the logins. `setSessionInfo` sets it to 'false'
  // after reading it, so the second login below no longer sees 'true'.
  MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'true');
  await login('a', ann);
  expect(manager.getSessionInfoAndData('a')?.info.isSwitchingFromMainAccount).toBe(true);
  await login('a', ann);
  expect(manager.getSessionInfoAndData('a')?.info.isSwitchingFromMainAccount).toBe(false);
});

test('a session belongs to its own network, or to any if one of the two is unknown', async () => {
  await manager.setSessionData('a', tokens('a'));
  expect(await manager.isSessionOfNetwork('a', true)).toBe(true);
  manager.setSessionInfo(ann);
  expect(await manager.isSessionOfNetwork('a', true)).toBe(false);
  expect(await manager.isSessionOfNetwork('a', false)).toBe(true);
  expect(await manager.isSessionOfNetwork('a', undefined)).toBe(true);
});

test('a saved login can be selected, or none, but not an unknown one', async () => {
  await login('a', ann);
  await login('b', { ...ann, email: 'bob@zolvant.example' });
  expect(manager.selectSession('a')?.email).toBe(ann.email);
  expect((await manager.getCurrentSessionData())?.[0]).toBe('a');
  expect(() => manager.selectSession('c')).toThrow('Invalid sessionName');
  // An empty name skips the lookup that throws for 'c', and is stored as the current name. Reads
  // treat it as no session.
  expect(manager.selectSession('')).toBeUndefined();
  expect(await manager.getCurrentSessionData()).toBeNull();
  expect(() => manager.setSessionInfo(ann)).toThrow('No active current session');
});

test('a logout deletes the current login, a reset deletes all of them', async () => {
  await login('a', ann);
  await login('b', { ...ann, email: 'bob@zolvant.example' });
  await manager.removeSessionsData();
  expect(manager.getActiveSessions()).toEqual(['a']);
  expect(await manager.getCurrentSessionData()).toBeNull();
  // No login took the place of 'b' as the current one, so this second logout finds nothing to
  // delete and 'a' survives.
  await manager.removeSessionsData();
  expect(manager.getActiveSessions()).toEqual(['a']);
  manager.removeAllSessionsData();
  expect(manager.getActiveSessionsInfo()).toEqual([]);
});

test('a second client restores no session, and its login is saved', async () => {
  await login('a', ann);
  const virtual = new VirtualSessionManager();
  // The override returns null although 'a' is current in storage. `getSessionIdsToInvalidate`
  // builds on it, so this client wouldn't end the session of the app's own client.
  expect(await virtual.getCurrentSessionData()).toBeNull();
  expect(await virtual.getSessionIdsToInvalidate()).toEqual([]);
  await virtual.setSessionData('b', tokens('b'));
  // Works despite that override, because `setSessionInfo` reads the current name from storage
  // itself. The other network keeps 'a', which has the same e-mail, from being replaced.
  virtual.setSessionInfo({ ...ann, isTest: true });
  expect(manager.getActiveSessionsInfo().map((login) => [login.name, login.isCurrent])).toEqual([
    ['a', false],
    ['b', true],
  ]);
});
