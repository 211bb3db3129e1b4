import type { DeviceStores, KeyValueStore } from '../../platform/storage/KeyValueStore.ts';
import { memoryStore } from '../../platform/storage/memoryStore.ts';

/**
 * What the device keeps between runs. `encrypted` chooses the store; the same key in both names two entries.
 *
 * Node reads this file too and can't load a phone's stores, so the app hands them in with `open` (see `openStorage`)
 * before anything reads a key. Without that, in Node and in tests, everything stays in memory.
 */
class DeviceStorage {
  unencryptedStore: KeyValueStore = memoryStore();
  encryptedStore: KeyValueStore = memoryStore();

  open({ plain, encrypted }: DeviceStores): void {
    this.unencryptedStore = plain;
    this.encryptedStore = encrypted;
  }

  getItem(key: string, encrypted = false): string | null {
    return this.storeFor(encrypted).getString(key) ?? null;
  }

  setItem(key: string, value: string, encrypted = false): void {
    this.storeFor(encrypted).set(key, value);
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

  private storeFor(encrypted: boolean): KeyValueStore {
    return encrypted ? this.encryptedStore : this.unencryptedStore;
  }
}

export const MMKVStorage = new DeviceStorage();
