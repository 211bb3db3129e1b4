import { MMKVStorage } from './MMKVStorage.ts';
import { API_KEY_PREFIX } from './storageKeys.ts';

/** The key that an account last logged in with, kept to log in again by itself. */
export type StoredApiKey = { accessKey: string; accessSecret: string };

export function readApiKey(userId: number): StoredApiKey | null {
  const key: StoredApiKey | null = JSON.parse(MMKVStorage.getItem(API_KEY_PREFIX + userId, true) ?? 'null');
  // stored as it was typed or pasted
  return key && { accessKey: key.accessKey.trim(), accessSecret: key.accessSecret.trim() };
}

export function saveApiKey(userId: number, { accessKey, accessSecret }: StoredApiKey): void {
  MMKVStorage.setItem(API_KEY_PREFIX + userId, JSON.stringify({ accessKey, accessSecret }), true);
}

export function deleteApiKey(userId: number): void {
  MMKVStorage.deleteItem(API_KEY_PREFIX + userId, true);
}
