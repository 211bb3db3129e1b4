import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { type Configuration, createMMKV, deleteMMKV, existsMMKV } from 'react-native-mmkv';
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
    const encrypted = createMMKV({ id: ENCRYPTED_STORE, ...encryptionOf(await loadKey()) });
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
    // 32 bytes, the most that the store takes
    key = randomUUID().replaceAll('-', '');
    await SecureStore.setItemAsync(ENCRYPTION_KEY, key, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
  }
  return key;
}

/**
 * Only keys of older versions of the app have hyphens. Their stores are encrypted with the first 16 bytes, by AES-128.
 * Opened in any other way, such a store looks empty, and the next write destroys it.
 */
function encryptionOf(key: string): Pick<Configuration, 'encryptionKey' | 'encryptionType'> {
  if (key.includes('-')) return { encryptionKey: key.slice(0, 16), encryptionType: 'AES-128' };
  return { encryptionKey: key, encryptionType: 'AES-256' };
}
