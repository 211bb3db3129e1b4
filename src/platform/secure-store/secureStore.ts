import { deleteItemAsync, getItemAsync } from 'expo-secure-store';
import type { SecureStore } from './SecureStore.types';

/** The phone's keychain, where older builds of the app kept their secrets. */
export const secureStore: SecureStore = {
  getItem: (key) => getItemAsync(key),
  deleteItem: (key) => deleteItemAsync(key),
};
