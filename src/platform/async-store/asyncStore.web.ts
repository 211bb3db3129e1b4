/*
 * Lookups find nothing and deletions resolve without doing anything.
 */
import type { SecureStore } from '../secure-store/SecureStore.types';

export const asyncStore: SecureStore = {
  getItem: async () => null,
  deleteItem: async () => {},
};
