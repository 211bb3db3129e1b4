import type { KeyValueStore } from './KeyValueStore';

/** A store in memory: for Node and tests, where it counts as a device, and to replace a store that can't be opened. */
export function memoryStore({ isDevice = true } = {}): KeyValueStore {
  const values = new Map<string, string>();
  return {
    getString: (key) => values.get(key),
    set: (key, value) => {
      values.set(key, value);
      return isDevice;
    },
    remove: (key) => {
      values.delete(key);
    },
    contains: (key) => values.has(key),
    getAllKeys: () => [...values.keys()],
    clearAll: () => values.clear(),
  };
}
