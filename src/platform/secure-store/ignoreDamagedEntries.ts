import type { SecureStore } from './SecureStore.types';

type PlatformStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  deleteItem(key: string): Promise<void>;
};

const TRIAL_KEY = 'zolvant.trial';

/**
 * The platforms report an entry that is damaged as they report a store that is locked. This one tries out which it is:
 * a damaged entry counts as absent, and only a store that can't be opened makes reading fail.
 */
export function ignoreDamagedEntries(store: PlatformStore): SecureStore {
  const isOpen = async () => {
    await store.setItem(TRIAL_KEY, '1');
    const value = await store.getItem(TRIAL_KEY);
    await store.deleteItem(TRIAL_KEY).catch(() => {});
    return value === '1';
  };
  return {
    getItem: async (key) => {
      try {
        return await store.getItem(key);
      } catch (error) {
        if (!(await isOpen().catch(() => false))) throw error;
        // Once more, since the store may have opened only now
        return store.getItem(key).catch(() => null);
      }
    },
    deleteItem: (key) => store.deleteItem(key),
  };
}
