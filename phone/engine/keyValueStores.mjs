import { device } from './device.mjs';
import { lenient } from './lenient.mjs';

/** The app's key-value stores, with the values that were `stored` on the device earlier. */
export function keyValueStores(engine) {
  const stores = {};
  for (const [id, values] of Object.entries(device.stored)) stores[id] = new Map(Object.entries(values));
  const createMMKV = ({ id }) => {
    stores[id] ??= new Map();
    const store = stores[id];
    return lenient({
      id,
      getString: (key) => store.get(key),
      set: (key, value) => void store.set(key, value),
      contains: (key) => store.has(key),
      remove: (key) => store.delete(key),
      clearAll: () => store.clear(),
      getAllKeys: () => engine.copy([...store.keys()]),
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
