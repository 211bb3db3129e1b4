import AsyncStorage from '@react-native-async-storage/async-storage';
import { ignoreDamagedEntries } from '../secure-store/ignoreDamagedEntries';

/** The unencrypted store of older versions of the app. */
export const asyncStore = ignoreDamagedEntries({
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  deleteItem: (key) => AsyncStorage.removeItem(key),
});
