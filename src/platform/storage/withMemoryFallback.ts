import type { KeyValueStore } from './KeyValueStore.ts';
import { memoryStore } from './memoryStore.ts';

/** A store as the platform has it, which throws when it is full. */
export type PlatformStore = Omit<KeyValueStore, 'set' | 'remove'> & {
  set(key: string, value: string): unknown;
  remove(key: string): unknown;
};

/** Holds in memory what a full device refuses, and offers it again with each value that comes after. */
export function withMemoryFallback(store: PlatformStore): KeyValueStore {
  const held = memoryStore();
  return {
    getString: (key) => held.getString(key) ?? store.getString(key),
    set: (key, value) => {
      held.set(key, value);
      for (const waiting of held.getAllKeys()) {
        try {
          store.set(waiting, held.getString(waiting) ?? '');
          held.remove(waiting);
        } catch {
          console.warn(`The device has no room for ${waiting}`);
        }
      }
      return !held.contains(key);
    },
    remove: (key) => {
      held.remove(key);
      store.remove(key);
    },
    contains: (key) => held.contains(key) || store.contains(key),
    getAllKeys: () => [...new Set([...store.getAllKeys(), ...held.getAllKeys()])],
    clearAll: () => {
      held.clearAll();
      store.clearAll();
    },
  };
}
