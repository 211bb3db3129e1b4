import type { DeviceStores, KeyValueStore } from '../../platform/storage/KeyValueStore.ts';
import { memoryStore } from '../../platform/storage/memoryStore.ts';

/** More than a login and its tokens take. */
const ROOM = 'x'.repeat(8192);
const ROOM_KEY = 'zolvant.room';

/**
 * What the device keeps between runs. `encrypted` chooses the store; the same key in both names two entries.
 *
 * Node reads this file too and can't load a phone's stores, so the app hands them in with `open` (see `openStorage`)
 * before anything reads a key. Without that, in Node and in tests, everything stays in memory.
 */
class DeviceStorage {
  unencryptedStore: KeyValueStore = memoryStore();
  encryptedStore: KeyValueStore = memoryStore();
  /** False while the secrets of earlier runs can't be read. They may be there at the next start. */
  hasSecrets = true;

  open({ plain, encrypted }: DeviceStores): void {
    this.unencryptedStore = plain;
    this.encryptedStore = encrypted ?? memoryStore({ isDevice: false });
    this.hasSecrets = encrypted !== undefined;
  }

  getItem(key: string, encrypted = false): string | null {
    return this.storeFor(encrypted).getString(key) ?? null;
  }

  /** False when the value could not be stored. It then holds until the app is closed. */
  setItem(key: string, value: string, encrypted = false): boolean {
    return this.storeFor(encrypted).set(key, value);
  }

  deleteItem(key: string, encrypted = false): void {
    this.storeFor(encrypted).remove(key);
  }

  containsKey(key: string, encrypted = false): boolean {
    return this.storeFor(encrypted).contains(key);
  }

  clearAll(): void {
    this.encryptedStore.clearAll();
    this.unencryptedStore.clearAll();
  }

  /**
   * Whether a change will outlive the app, with `encrypted` also one of a login. To be asked before changes that only
   * take effect at the next start, or can't be taken back.
   */
  hasRoom(encrypted = false): boolean {
    const isStored = this.setItem(ROOM_KEY, ROOM) && (!encrypted || this.setItem(ROOM_KEY, ROOM, true));
    this.deleteItem(ROOM_KEY);
    if (encrypted) this.deleteItem(ROOM_KEY, true);
    return isStored;
  }

  private storeFor(encrypted: boolean): KeyValueStore {
    return encrypted ? this.encryptedStore : this.unencryptedStore;
  }
}

export const MMKVStorage = new DeviceStorage();
