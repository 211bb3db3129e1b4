import { device } from './device.mjs';
import { lenient } from './lenient.mjs';

const LONGEST_KEY = { 'AES-128': 16, 'AES-256': 32 };

/** The native stores ignore the rest of a longer key. */
const cipherOf = ({ encryptionKey = '', encryptionType = 'AES-128' }) =>
  `${encryptionType} ${encryptionKey.slice(0, LONGEST_KEY[encryptionType])}`;

/** The app's key-value stores, with the values that were `stored` on the device earlier. */
export function keyValueStores(engine) {
  const stores = {};
  for (const { id, values, ...encryption } of device.stored) {
    stores[id] = { cipher: cipherOf(encryption), values: new Map(Object.entries(values)) };
  }
  const createMMKV = ({ id, ...encryption }) => {
    const cipher = cipherOf(encryption);
    // Opened with another key or cipher, a store looks empty, and the next write destroys what it held
    if (stores[id]?.cipher !== cipher) stores[id] = { cipher, values: new Map() };
    const { values } = stores[id];
    return lenient({
      id,
      getString: (key) => values.get(key),
      set: (key, value) => void values.set(key, value),
      contains: (key) => values.has(key),
      remove: (key) => values.delete(key),
      clearAll: () => values.clear(),
      getAllKeys: () => engine.copy([...values.keys()]),
    });
  };
  const existsMMKV = (id) => id in stores;
  const deleteMMKV = (id) => delete stores[id];
  const objects = {
    MMKVFactory: lenient({ defaultMMKVInstanceId: 'mmkv.default', createMMKV, existsMMKV, deleteMMKV }),
    MMKVPlatformContext: lenient({}),
  };
  return lenient({ createHybridObject: (name) => objects[name] });
}
