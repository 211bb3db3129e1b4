import { MMKVStorage } from './MMKVStorage.ts';
import { hasFields, parseStored } from './parseStored.ts';
import { API_KEY_PREFIX } from './storageKeys.ts';

/** The key that an account last logged in with, kept to log in again by itself. */
export type StoredApiKey = { accessKey: string; accessSecret: string };

const isApiKey = hasFields({ accessKey: 'string', accessSecret: 'string' });

export function readApiKey(userId: number): StoredApiKey | null {
  const key = parseStored<StoredApiKey>(MMKVStorage.getItem(API_KEY_PREFIX + userId, true), isApiKey);
  if (!key) return null;
  // stored as it was typed or pasted
  return { accessKey: key.accessKey.trim(), accessSecret: key.accessSecret.trim() };
}

export function saveApiKey(userId: number, { accessKey, accessSecret }: StoredApiKey): void {
  MMKVStorage.setItem(API_KEY_PREFIX + userId, JSON.stringify({ accessKey, accessSecret }), true);
}

export function deleteApiKey(userId: number): void {
  MMKVStorage.deleteItem(API_KEY_PREFIX + userId, true);
}

export function deleteAllApiKeys(): void {
  for (const key of MMKVStorage.encryptedStore.getAllKeys()) {
    if (key.startsWith(API_KEY_PREFIX)) MMKVStorage.deleteItem(key, true);
  }
}
