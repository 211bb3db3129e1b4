import type { DeviceStores, KeyValueStore } from '../../platform/storage/KeyValueStore.ts';
import { memoryStore } from '../../platform/storage/memoryStore.ts';

/** Takes more space than a login with its tokens. */
const ROOM = 'x'.repeat(8192);
const ROOM_KEY = 'zolvant.room';

/**
 * The device's storage. `encrypted` selects one of two stores; the same key in both is two entries.
 *
 * Node can't load the phone's stores but imports this file too, so the app passes them to `open` (see `openStorage`)
 * before anything reads a key. Without that, in Node and in tests, everything stays in memory.
 */
class DeviceStorage {
  unencryptedStore: KeyValueStore = memoryStore();
  encryptedStore: KeyValueStore = memoryStore();
  /** False if the encrypted store can't be opened. It may work again at the next start. */
  hasSecrets = true;

  open({ plain, encrypted }: DeviceStores): void {
    this.unencryptedStore = plain;
    this.encryptedStore = encrypted ?? memoryStore({ isDevice: false });
    this.hasSecrets = encrypted !== undefined;
  }

  getItem(key: string, encrypted = false): string | null {
    return this.storeFor(encrypted).getString(key) ?? null;
  }

  /** Returns false if the value could not be stored. It is then kept in memory until the app is closed. */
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
   * Whether the device has room to store a change, with `encrypted` also that of a login. Check it before changes that
   * take effect only at the next start, or that can't be undone.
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
