import type { SecureStore } from './SecureStore.types';

export const secureStore: SecureStore = {
  getItem: async () => null,
  deleteItem: async () => {},
};
