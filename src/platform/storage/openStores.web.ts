/*
 * Opens the browser's plain and encrypted stores once and shares the result between callers
 * through one promise. Without a key, only the plain store is returned, and `storesWritten` has
 * nothing to wait for. Otherwise, changes from other tabs are read into the encrypted store again.
 */
import { createMMKV } from 'react-native-mmkv';
import { type EncryptedStore, openEncryptedStore } from './encryptedStore';
import type { DeviceStores } from './KeyValueStore';
import { loadStoreKey } from './loadStoreKey';
import { ENCRYPTED_STORE } from './storeNames';
import { withMemoryFallback } from './withMemoryFallback';

let opened: Promise<DeviceStores> | undefined;
let encrypted: EncryptedStore | undefined;

export function openStores(): Promise<DeviceStores> {
  opened ??= open();
  return opened;
}

export async function storesWritten(): Promise<void> {
  await encrypted?.written();
}

async function open(): Promise<DeviceStores> {
  const plain = withMemoryFallback(createMMKV());
  const key = await loadStoreKey();
  // Without a key, secrets are not stored at all
  if (!key) return { plain };
  const prefix = `${ENCRYPTED_STORE}\\`;
  const changedMeanwhile: string[] = [];
  // Listens before the first read starts: an entry that another tab changes during that read is
  // collected, and read again once the store is open.
  window.addEventListener('storage', ({ key: changed }) => {
    if (!changed?.startsWith(prefix)) return;
    const entry = changed.slice(prefix.length);
    if (encrypted) void encrypted.reread(entry);
    else changedMeanwhile.push(entry);
  });
  encrypted = await openEncryptedStore(withMemoryFallback(createMMKV({ id: ENCRYPTED_STORE })), key);
  await Promise.all(changedMeanwhile.map(encrypted.reread));
  return { plain, encrypted };
}
