/*
 * Tests the move of settings from two older stores into MMKV, using in-memory fakes for the old
 * stores and the real MMKVStorage as the target. Each test runs the migration at least twice on
 * the same fakes, because what a second start does after success, interruption or a failed read is
 * what matters here.
 */
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import * as keys from '../../api-client/storage/storageKeys';
import { readAppSettings } from '../../config/settings';
import { runStorageMigration } from './runStorageMigration';

function oldStore(entries: Record<string, string>) {
  const items = new Map(Object.entries(entries));
  return {
    items,
    getItem: jest.fn(async (key: string) => items.get(key) ?? null),
    deleteItem: jest.fn(async (key: string) => {
      items.delete(key);
    }),
  };
}

type OldStore = ReturnType<typeof oldStore>;

/**
 * The language is in both stores with different values, which shows that the first store takes
 * precedence: 'es' must win over 'ru'.
 */
const oldStores = (): [secure: OldStore, async: OldStore] => [
  oldStore({ [keys.PIN_CODE_STORAGE_KEY]: '1234', [keys.LANGUAGE_STORAGE_KEY]: 'es' }),
  oldStore({ [keys.LANGUAGE_STORAGE_KEY]: 'ru', [keys.ENV_REGION]: 'ASIA', 'blockRfqDrafts-testnet': '[]' }),
];

function expectAllMoved() {
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBe('1234');
  // The PIN must not also end up in the unencrypted store.
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY)).toBeNull();
  expect(MMKVStorage.getItem(keys.LANGUAGE_STORAGE_KEY)).toBe('es');
  expect(MMKVStorage.getItem(keys.ENV_REGION)).toBe('ASIA');
  expect(MMKVStorage.getItem('blockRfqDrafts-testnet')).toBe('[]');
}

beforeEach(() => {
  MMKVStorage.clearAll();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

// Also puts the real setItem back if a test fails before its own mockRestore.
afterEach(() => jest.restoreAllMocks());

test('settings are moved once, the PIN into the encrypted store', async () => {
  const [secure, async] = oldStores();
  await runStorageMigration([secure, async]);
  expectAllMoved();
  expect([...secure.items]).toEqual([]);
  // The 'ru' that lost to 'es' is not deleted from its old store.
  expect([...async.items.keys()]).toEqual([keys.LANGUAGE_STORAGE_KEY]);

  // Clears the recorded calls, so the check below sees only the second run, which must not read
  // the secure store again.
  secure.getItem.mockClear();
  await runStorageMigration([secure, async]);
  expect(secure.getItem).not.toHaveBeenCalled();
});

test('nothing is lost if the app is closed after any step', async () => {
  // Each round allows lastStep writes and deletions. With 2, the first two succeed and the third
  // throws, as does each later one.
  for (let lastStep = 0; lastStep <= 8; lastStep++) {
    MMKVStorage.clearAll();
    const stores = oldStores();
    let steps = 0;
    // From then on nothing is written, as if the app had been closed
    const step = () => {
      if (++steps > lastStep) throw new Error('ended');
    };
    // Reads aren't counted as steps, because they change nothing. Deletions that get through act
    // on the same maps that the second run uses.
    const ended = stores.map(({ getItem, deleteItem }) => ({
      getItem,
      deleteItem: async (key: string) => {
        step();
        await deleteItem(key);
      },
    }));
    // Writes to the underlying store directly, since calling setItem here would run this mock
    // again.
    const setItem = jest.spyOn(MMKVStorage, 'setItem').mockImplementation((key, value, isEncrypted = false) => {
      step();
      return (isEncrypted ? MMKVStorage.encryptedStore : MMKVStorage.unencryptedStore).set(key, value);
    });
    // Must resolve even though steps throw, or the test fails here.
    await runStorageMigration(ended);
    setItem.mockRestore();

    // The next start, with working stores, has to complete whatever the first run left half done.
    await runStorageMigration(stores);
    expectAllMoved();
  }
});

test('an entry that can not be read waits for the next start, and does not replace a newer one', async () => {
  const [secure, async] = oldStores();
  // Only the first read of the secure store fails; later ones work again. The missing PIN below
  // shows which entry it was.
  secure.getItem.mockRejectedValueOnce(new Error('locked'));
  await runStorageMigration([secure, async]);
  // A failed read in one store doesn't stop the entries of the other.
  expect(MMKVStorage.getItem(keys.ENV_REGION)).toBe('ASIA');
  expect(MMKVStorage.containsKey(keys.PIN_CODE_STORAGE_KEY, true)).toBe(false);

  // Stands for a language chosen between the two starts, which the second run must keep.
  MMKVStorage.setItem(keys.LANGUAGE_STORAGE_KEY, 'ko');
  await runStorageMigration([secure, async]);
  expect(MMKVStorage.getItem(keys.PIN_CODE_STORAGE_KEY, true)).toBe('1234');
  expect(MMKVStorage.getItem(keys.LANGUAGE_STORAGE_KEY)).toBe('ko');
});

test('a PIN locks the app until the setting for it can be read', async () => {
  const [secure, async] = oldStores();
  async.items.set(keys.PIN_ENABLED_STORAGE_KEY, 'false');
  // Unlike the single failure above, this rejects each read until the implementation is replaced
  // below.
  async.getItem.mockRejectedValue(new Error('locked'));
  await runStorageMigration([secure, async]);
  // The PIN has been moved but its setting hasn't, so the setting reads as 'true' although the old
  // store holds 'false'.
  expect(readAppSettings().pinEnabled).toBe('true');

  async.getItem.mockImplementation(async (key) => async.items.get(key) ?? null);
  await runStorageMigration([secure, async]);
  expect(readAppSettings().pinEnabled).toBe('false');
});
