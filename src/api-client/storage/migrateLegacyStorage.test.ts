/*
 * Moves logins from a fake keychain into `MMKVStorage` and checks that this happens once, and that
 * a failure on the way leaves the keychain complete for another try.
 */
import { MMKVStorage } from './MMKVStorage.ts';
import { MobileSessionsManager } from './MobileSessionsManager.ts';
import { migrateLegacyStorage } from './migrateLegacyStorage.ts';

const prefix = 'zolvant.sessionManager';

function keychain(entries: Record<string, string>) {
  const items = new Map(Object.entries(entries));
  return {
    items,
    getItem: async (key: string) => items.get(key) ?? null,
    deleteItem: async (key: string) => {
      items.delete(key);
    },
  };
}

const old = {
  [`${prefix}.currentSession`]: 'b',
  [`${prefix}.activeSessions`]: '["a","b"]',
  [`${prefix}.sessionInfo.a`]: '{"name":"a","userId":1}',
  [`${prefix}.sessionData.a`]: '{"access_token":"1"}',
  [`${prefix}.sessionInfo.b`]: '{"name":"b","userId":2}',
  [`${prefix}.sessionData.b`]: '{"access_token":"2"}',
};

beforeEach(() => {
  // This also removes the mark of a finished migration, without which the next test would move
  // nothing.
  MMKVStorage.clearAll();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('saved logins are moved once, and deleted from the keychain', async () => {
  const store = keychain(old);
  await migrateLegacyStorage(store);
  const manager = new MobileSessionsManager();
  expect(manager.getActiveSessionsInfo().map((login) => [login.name, login.isCurrent])).toEqual([
    ['a', false],
    ['b', true],
  ]);
  expect(store.items.size).toBe(0);

  // The mark left by the first run ends this call before it reads the keychain, so 'c' is ignored.
  await migrateLegacyStorage(keychain({ [`${prefix}.currentSession`]: 'c' }));
  expect((await manager.getCurrentSessionData())?.[0]).toBe('b');
});

test('if the keychain fails half-way, the next start moves the rest and keeps newer logins', async () => {
  const store = keychain(old);
  const broken = {
    ...store,
    // The tokens of 'b' are read fourth, so three entries have been copied by then. Deleting
    // starts only after the last copy, so all six are still in the keychain.
    getItem: async (key: string) => (key.endsWith('Data.b') ? Promise.reject() : store.getItem(key)),
  };
  await migrateLegacyStorage(broken);
  expect(store.items.size).toBe(6);
  const manager = new MobileSessionsManager();
  await manager.setSessionData('new', { access_token: '3', refresh_token: '', expires_in: 900, scope: '' });
  await migrateLegacyStorage(store);
  // The two are 'a' and 'b'. 'new' is current, but has no stored user and so isn't listed. Its
  // name was already stored, so the old current name 'b' didn't overwrite it.
  expect(manager.getActiveSessionsInfo()).toHaveLength(2);
  expect((await manager.getCurrentSessionData())?.[0]).toBe('new');
});
