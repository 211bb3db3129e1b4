import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';

/** The entries that the app stores for a login, by key. */
export function sessionRecords(exchange: RunningExchange, username: string, name = 'stored'): Record<string, string> {
  const { tokens, ...owner } = exchange.control.startSession({ account: username, name });
  const records = {
    currentSession: name,
    activeSessions: JSON.stringify([name]),
    [`sessionData.${name}`]: JSON.stringify({ ...tokens, creationTimestamp: Date.now() }),
    [`sessionInfo.${name}`]: JSON.stringify({ ...owner, name, isTest: false, isSwitchingFromMainAccount: false }),
  };
  return Object.fromEntries(
    Object.entries(records).map(([entry, value]) => [`zolvant.sessionManager.${entry}`, value]),
  );
}

/** Stores a login as an earlier visit would have left it, so that the next page restores the session. */
export async function storeLogin(
  page: Page,
  exchange: RunningExchange,
  username: string,
  name?: string,
): Promise<void> {
  const records = sessionRecords(exchange, username, name);
  // A file from the app's origin gives access to its storage without starting the app
  await page.goto('/metadata.json');
  await page.evaluate(async (values) => {
    const answerOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    // The key that the app encrypts its secrets with, and would otherwise create on its first start
    const opening = indexedDB.open('zolvant', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
    const database = await answerOf(opening);
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    const table = database.transaction('keys', 'readwrite').objectStore('keys');
    const kept = await answerOf<CryptoKey | undefined>(table.get('store'));
    if (!kept) await answerOf(table.put(fresh, 'store'));
    const key = kept ?? fresh;
    for (const [entry, value] of Object.entries(values)) {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
      const text = btoa(String.fromCharCode(...iv, ...new Uint8Array(data)));
      localStorage.setItem(`ZOLVANT_SECURE_STORAGE\\${entry}`, text);
    }
  }, records);
}
