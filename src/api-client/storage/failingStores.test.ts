/*
 * Runs the session managers and the migration on storage that is damaged, full or locked. `device`
 * makes two raw stores that can be told to refuse writes, and opens them behind a memory fallback.
 * Calling `start` again stands for a restart of the app: what reached the raw stores is still
 * there, and what only the fallback held is gone.
 */
import { ignoreDamagedEntries } from '../../platform/secure-store/ignoreDamagedEntries.ts';
import { memoryStore } from '../../platform/storage/memoryStore.ts';
import { withMemoryFallback } from '../../platform/storage/withMemoryFallback.ts';
import { DesktopSessionsManager } from './DesktopSessionsManager.ts';
import { MMKVStorage } from './MMKVStorage.ts';
import { MobileSessionsManager } from './MobileSessionsManager.ts';
import { migrateLegacyStorage } from './migrateLegacyStorage.ts';
import { readApiKey } from './storedApiKey.ts';

const tokens = { access_token: 's3cret', refresh_token: 'r', expires_in: 900, scope: 'account:read' };
const ann = { email: 'ann@zolvant.example', username: 'ann', userId: 1, isTest: false };
const prefix = 'zolvant.sessionManager';

/** A device whose stores reject new values while `isFull`. */
function device() {
  const state = { isFull: false };
  const open = () => {
    const store = memoryStore();
    const set = (key: string, value: string) => {
      if (state.isFull) throw new Error('quota');
      store.set(key, value);
    };
    // Only `set` is replaced, so a full store can still be read and cleaned up.
    return { ...store, set };
  };
  const [plain, encrypted] = [open(), open()];
  // The fallbacks are new at each start, while the raw stores below them stay the same.
  const start = () => MMKVStorage.open({ plain: withMemoryFallback(plain), encrypted: withMemoryFallback(encrypted) });
  start();
  return { state, start };
}

beforeEach(() => {
  // Opening new stores also empties `MMKVStorage`, which the tests share.
  device();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

describe('a damaged record counts as missing', () => {
  const manager = new MobileSessionsManager();
  const desktop = new DesktopSessionsManager();

  test.each<[string, key: string, read: () => unknown, whatIsLeft: unknown]>([
    ['the list of logins', `${prefix}.activeSessions`, () => manager.getActiveSessions(), []],
    ['the tokens', `${prefix}.sessionData.a`, () => manager.getCurrentSessionData(), null],
    ['the user of a login', `${prefix}.sessionInfo.a`, () => manager.getActiveSessionsInfo(), []],
    ['an API key', 'API_KEY_1', () => readApiKey(1), null],
    ["a page's logins", 'zolvantClientTokens', () => desktop.getLatestSessionData(), null],
    ["a tab's login", 'zolvantCurrentSession', () => desktop.getCurrentSessionData(), null],
    ['sessions to end as well', 'zolvantBackendSessions', () => desktop.getSessionIdsToInvalidate(), []],
    ['a sign-on', 'oktaAuth', () => desktop.getOktaAuthData(), null],
  ])('%s', async (_, key, read, whatIsLeft) => {
    // A complete login is stored first, so that the entry under `key` is the only damaged one.
    await manager.setSessionData('a', tokens);
    manager.setSessionInfo(ann);
    // In order: JSON that was cut off, null, a number, a record without the needed fields, a list
    // of something other than texts, and a record whose one entry is empty.
    for (const text of ['{"access_token":"s3c', 'null', '7', '{}', '[1]', '{"a":{}}']) {
      // The rows read from different stores, so the text goes into all of them.
      MMKVStorage.setItem(key, text, true);
      localStorage.setItem(key, text);
      sessionStorage.setItem(key, text);
      expect(await read()).toEqual(whatIsLeft);
    }
  });
});

test('on a full device, a login and refreshed tokens last until the app is closed', async () => {
  const { state, start } = device();
  const manager = new MobileSessionsManager();
  await manager.setSessionData('a', tokens);
  manager.setSessionInfo(ann);
  expect(MMKVStorage.hasRoom(true)).toBe(true);

  state.isFull = true;
  // `setItem` returns false here even though the value is kept in memory, so `hasRoom` reports
  // what would last.
  expect(MMKVStorage.hasRoom()).toBe(false);
  await manager.setSessionData('a', { ...tokens, access_token: 'renewed' });
  expect((await manager.getCurrentSessionData())?.[1].access_token).toBe('renewed');
  await manager.setSessionData('b', tokens);
  // Another e-mail, since the same one would replace 'a'.
  manager.setSessionInfo({ ...ann, email: 'bob@zolvant.example' });
  expect(manager.getActiveSessionsInfo().map(({ name }) => name)).toEqual(['a', 'b']);

  start();
  // 'b' and the renewed token were only in memory. The stores still name 'a' as current, with the
  // tokens from before the device was full.
  expect(await manager.getCurrentSessionData()).toMatchObject(['a', { access_token: 's3cret' }]);
});

describe('the keychain of older builds', () => {
  // Six entries, which the `left` column below counts down from.
  const old = {
    [`${prefix}.currentSession`]: 'b',
    [`${prefix}.activeSessions`]: '["a","b"]',
    [`${prefix}.sessionInfo.a`]: JSON.stringify({ ...ann, name: 'a' }),
    [`${prefix}.sessionData.a`]: JSON.stringify(tokens),
    [`${prefix}.sessionInfo.b`]: JSON.stringify({ ...ann, name: 'b' }),
    [`${prefix}.sessionData.b`]: JSON.stringify(tokens),
  };

  /** A keychain that fails like those of phones: for some entries, or for all including new ones. */
  function keychain(fails: (key: string) => boolean) {
    const items = new Map(Object.entries(old));
    // Called inside async functions, so its error reaches the caller as a rejected promise.
    const guard = (key: string) => {
      if (fails(key)) throw new Error('ERR_DECRYPT');
    };
    const store = ignoreDamagedEntries({
      getItem: async (key) => {
        guard(key);
        return items.get(key) ?? null;
      },
      setItem: async (key, value) => {
        guard(key);
        items.set(key, value);
      },
      deleteItem: async (key) => {
        items.delete(key);
      },
    });
    return { items, store };
  }

  // Without its tokens, 'a' isn't listed, but its entries are deleted with the rest. With a
  // damaged list, only the current name 'b' is known: its two entries, the list and the current
  // name are deleted, and the two of 'a' are left. When the keychain is locked or the device is
  // full, the migration stops before it deletes anything, so all six remain.
  test.each<[string, fails: (key: string) => boolean, isFull: boolean, moved: string[], left: number]>([
    ['moves', () => false, false, ['a', 'b'], 0],
    ['moves except for a damaged entry', (key) => key.endsWith('Data.a'), false, ['b'], 0],
    ['moves the current login when the list is damaged', (key) => key.endsWith('activeSessions'), false, ['b'], 2],
    ['waits for the next start while it is locked', () => true, false, [], 6],
    ['waits for the next start while the device is full', () => false, true, [], 6],
  ])('%s', async (_, fails, isFull, moved, left) => {
    const { state, start } = device();
    const { items, store } = keychain(fails);
    state.isFull = isFull;
    await migrateLegacyStorage(store);
    // Restarts before checking, so that logins held only in memory don't count as moved.
    start();
    expect(new MobileSessionsManager().getActiveSessionsInfo().map(({ name }) => name)).toEqual(moved);
    expect(items.size).toBe(left);
  });
});
