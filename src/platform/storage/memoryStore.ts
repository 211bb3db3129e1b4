import type { KeyValueStore } from './KeyValueStore.ts';

/** For Node and tests, which count it as a device, and in the place of a store that could not be opened. */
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
