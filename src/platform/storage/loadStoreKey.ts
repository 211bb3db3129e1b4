const TABLE = 'keys';
const NAME = 'store';

/** The browser's own key: it lies in the browser's database and no script can read it out. None where that fails. */
export async function loadStoreKey(): Promise<CryptoKey | null> {
  try {
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    const opening = indexedDB.open('zolvant', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
    const database = await answerOf(opening);
    // One transaction, so that two pages that start together take the same key
    const table = database.transaction(TABLE, 'readwrite').objectStore(TABLE);
    const kept = await answerOf<CryptoKey | undefined>(table.get(NAME));
    if (kept) return kept;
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
