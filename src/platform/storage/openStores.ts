import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV } from 'react-native-mmkv';
import { secureStore } from '../secure-store/secureStore';
import type { DeviceStores } from './KeyValueStore';
import { ENCRYPTED_STORE, ENCRYPTION_KEY } from './storeNames';
import { withMemoryFallback } from './withMemoryFallback';

let opened: Promise<DeviceStores> | undefined;

/** The device's plain and encrypted store, opened once. The encryption key is kept in the phone's keychain. */
export function openStores(): Promise<DeviceStores> {
  opened ??= open();
  return opened;
}

/** Resolves when everything set so far would survive a reload. */
export async function storesWritten(): Promise<void> {}

async function open(): Promise<DeviceStores> {
  const plain = withMemoryFallback(createMMKV());
  try {
    const encryptionKey = await loadKey();
    const encrypted = createMMKV({ id: ENCRYPTED_STORE, encryptionKey, encryptionType: 'AES-256' });
    return { plain, encrypted: withMemoryFallback(encrypted) };
  } catch (error) {
    console.warn('The encrypted store could not be opened, so logins end with the app', error);
    return { plain };
  }
}

async function loadKey(): Promise<string> {
  let key = await secureStore.getItem(ENCRYPTION_KEY);
  if (!key) {
    // Without its key the old store is unreadable, and opening it with a new one returns garbage
    if (existsMMKV(ENCRYPTED_STORE)) deleteMMKV(ENCRYPTED_STORE);
    key = randomUUID();
    await SecureStore.setItemAsync(ENCRYPTION_KEY, key, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
  }
  // The store takes keys of 32 bytes at most
  return key.replaceAll('-', '');
}
