/** @jest-environment node */
import { openEncryptedStore } from './encryptedStore';
import { memoryStore } from './memoryStore';

const newKey = () => crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

test('values are there at once, and after a reload, and never readable in what is stored', async () => {
  const texts = memoryStore();
  const key = await newKey();
  const store = await openEncryptedStore(texts, key);
  store.set('pin', '1234');
  // Replaces the value while its first write is still queued; the Cyrillic letters must survive
  // the way through bytes and back.
  store.set('pin', 'пин 4321');
  store.set('gone', 'x');
  store.remove('gone');
  expect(store.getString('pin')).toBe('пин 4321');
  await store.written();
  expect(texts.getAllKeys()).toEqual(['pin']);
  expect(texts.getString('pin')).not.toContain('4321');

  expect((await openEncryptedStore(texts, key)).getString('pin')).toBe('пин 4321');
  // AES-GCM rejects a text that was encrypted with another key, and a value that fails to decrypt
  // counts as missing.
  expect((await openEncryptedStore(texts, await newKey())).contains('pin')).toBe(false);

  store.set('late', 'y');
  // The write of `late` is still queued here. When it runs, it finds no value and removes the key
  // instead.
  store.clearAll();
  await store.written();
  expect(texts.getAllKeys()).toEqual([]);
});

test('values that another tab stores are read again, unless this one has set its own meanwhile', async () => {
  const texts = memoryStore();
  const key = await newKey();
  const [one, other] = [await openEncryptedStore(texts, key), await openEncryptedStore(texts, key)];
  one.set('session', 'new');
  await one.written();
  await other.reread('session');
  expect(other.getString('session')).toBe('new');

  one.set('session', 'newer');
  await one.written();
  const isRead = other.reread('session');
  // This marks the key as unwritten before the queued read gets its turn, so the read of `newer`
  // leaves `own` in place.
  other.set('session', 'own');
  await isRead;
  expect(other.getString('session')).toBe('own');
});
