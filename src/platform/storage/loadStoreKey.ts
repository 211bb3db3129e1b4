const TABLE = 'keys';
const NAME = 'store';

/** Some browsers never answer, and the app can't start before this */
const LONGEST_WAIT_MS = 10_000;

/**
 * Loads the encryption key of this browser. It is kept in the browser's database, and no script can read it. Null if
 * that fails.
 */
export function loadStoreKey(): Promise<CryptoKey | null> {
  const giveUp = new Promise<null>((resolve) => setTimeout(resolve, LONGEST_WAIT_MS, null));
  return Promise.race([loadKey(), giveUp]);
}

async function loadKey(): Promise<CryptoKey | null> {
  try {
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    const opening = indexedDB.open('zolvant', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
    const database = await answerOf(opening);
    // One transaction, so that two tabs that start together get the same key
    const table = database.transaction(TABLE, 'readwrite').objectStore(TABLE);
    const kept = await answerOf<unknown>(table.get(NAME));
    if (kept instanceof CryptoKey) return kept;
    await answerOf(table.put(fresh, NAME));
    return fresh;
  } catch (error) {
    console.warn('This browser keeps no keys, so logins end with the page', error);
    return null;
  }
}

function answerOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
