import type { KeyValueStore } from './KeyValueStore';

export type EncryptedStore = KeyValueStore & {
  /** Resolves when everything set so far is stored. */
  written(): Promise<void>;
  /** Reads a value again that another tab has changed. */
  reread(key: string): Promise<void>;
};

const IV_BYTES = 12;

/**
 * Encrypts a store. Browsers encrypt only asynchronously, so the values are kept in memory, and their encrypted form is
 * written to `texts` afterwards. Values that can't be decrypted count as missing.
 */
export async function openEncryptedStore(texts: KeyValueStore, secret: CryptoKey): Promise<EncryptedStore> {
  const values = new Map<string, string>();
  /** Keys that this tab has set since: what another tab has stored before must not replace their values. */
  const unwritten = new Set<string>();
  let writing = Promise.resolve();

  // One write after the other, each with the then current value, so that the last value wins
  const write = (key: string) => {
    unwritten.add(key);
    writing = writing.then(async () => {
      unwritten.delete(key);
      const value = values.get(key);
      if (value === undefined) texts.remove(key);
      else texts.set(key, await encrypt(value, secret));
    });
    writing = writing.catch((error) => console.error('Could not store a value', error));
  };

  const read = async (key: string) => {
    const text = texts.getString(key);
    const value = text === undefined ? undefined : await decrypt(text, secret).catch(() => undefined);
    if (unwritten.has(key)) return;
    if (value === undefined) values.delete(key);
    else values.set(key, value);
  };

  await Promise.all(texts.getAllKeys().map(read));

  return {
    getString: (key) => values.get(key),
    contains: (key) => values.has(key),
    set: (key, value) => {
      values.set(key, value);
      write(key);
      return true;
    },
    remove: (key) => {
      values.delete(key);
      texts.remove(key);
      write(key);
    },
    getAllKeys: () => [...values.keys()],
    clearAll: () => {
      const keys = [...values.keys()];
      values.clear();
      texts.clearAll();
      keys.forEach(write);
    },
    written: () => writing,
    reread: (key) => {
      writing = writing.then(() => read(key));
      return writing;
    },
  };
}

async function encrypt(value: string, secret: CryptoKey): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, new TextEncoder().encode(value));
  return btoa(Array.from([...iv, ...new Uint8Array(data)], (byte) => String.fromCharCode(byte)).join(''));
}

async function decrypt(text: string, secret: CryptoKey): Promise<string> {
  const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
  const iv = bytes.subarray(0, IV_BYTES);
  return new TextDecoder().decode(
    await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, secret, bytes.subarray(IV_BYTES)),
  );
}
