import AsyncStorage from '@react-native-async-storage/async-storage';
import { skipDamaged } from '../secure-store/skipDamaged';

/** The unencrypted store of older builds. */
export const asyncStore = skipDamaged({
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  deleteItem: (key) => AsyncStorage.removeItem(key),
});
