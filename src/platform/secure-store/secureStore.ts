import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { ignoreDamagedEntries } from './ignoreDamagedEntries';

/** The phone's keychain, where older versions of the app stored their secrets. */
export const secureStore = ignoreDamagedEntries({
  getItem: (key) => getItemAsync(key),
  setItem: (key, value) => setItemAsync(key, value),
  deleteItem: (key) => deleteItemAsync(key),
});
