import { MMKVStorage } from './MMKVStorage.ts';
import { hasFields, parseStored } from './parseStored.ts';
import { API_KEY_PREFIX } from './storageKeys.ts';

/** The API key with which an account last logged in. The app uses it to log in again automatically. */
export type StoredApiKey = { accessKey: string; accessSecret: string };

const isApiKey = hasFields({ accessKey: 'string', accessSecret: 'string' });

export function readApiKey(userId: number): StoredApiKey | null {
  const key = parseStored<StoredApiKey>(MMKVStorage.getItem(API_KEY_PREFIX + userId, true), isApiKey);
  if (!key) return null;
  // Stored as typed or pasted, possibly with spaces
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
