import type { KeyValueStore } from './KeyValueStore';
import { memoryStore } from './memoryStore';

/** The platform's store, which throws when it is full. */
export type PlatformStore = Omit<KeyValueStore, 'set' | 'remove'> & {
  set(key: string, value: string): unknown;
  remove(key: string): unknown;
};

/** Keeps values in memory that a full device can't store, and tries to store them again with each later value. */
export function withMemoryFallback(store: PlatformStore): KeyValueStore {
  const memory = memoryStore();
  return {
    getString: (key) => memory.getString(key) ?? store.getString(key),
    set: (key, value) => {
      memory.set(key, value);
      for (const waiting of memory.getAllKeys()) {
        try {
          store.set(waiting, memory.getString(waiting) ?? '');
          memory.remove(waiting);
        } catch {
          console.warn(`The device has no room for ${waiting}`);
        }
      }
      return !memory.contains(key);
    },
    remove: (key) => {
      memory.remove(key);
      store.remove(key);
    },
    contains: (key) => memory.contains(key) || store.contains(key),
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...memory.getAllKeys()])],
    clearAll: () => {
      memory.clearAll();
      store.clearAll();
    },
  };
}
