import AsyncStorage from '@react-native-async-storage/async-storage';
import type { SecureStore } from '../secure-store/SecureStore.types';

/** The unencrypted store of older builds. */
export const asyncStore: SecureStore = {
  getItem: (key) => AsyncStorage.getItem(key),
  deleteItem: (key) => AsyncStorage.removeItem(key),
};
