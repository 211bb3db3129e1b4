import type { SecureStore } from './SecureStore.types';

type PlatformStore = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  deleteItem(key: string): Promise<void>;
};

const TRIAL_KEY = 'zolvant.trial';

/**
 * Treats damaged entries as missing, so that reading only fails if the store can't be opened. The platforms report the
 * same error for both, so this writes a test entry to find out which it is.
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
        // Again, since the store may have opened only now
        return store.getItem(key).catch(() => null);
      }
    },
    deleteItem: (key) => store.deleteItem(key),
  };
}
