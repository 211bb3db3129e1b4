import { createHash } from 'node:crypto';

/** Passwords that keep all rules and are known to have leaked. */
export const BREACHED_PASSWORDS = ['Password1234!', 'Qwerty123456!'];

const hashes = BREACHED_PASSWORDS.map((password) => createHash('sha1').update(password).digest('hex').toUpperCase());

/** The rest of every known hash that begins so, and how often it was seen. */
export function hashesAfter(prefix: string): string {
  const found = hashes.filter((hash) => hash.startsWith(prefix)).map((hash) => `${hash.slice(prefix.length)}:${4711}`);
  const others = Array.from({ length: 20 }, (_, index) => {
    return `${createHash('sha1').update(`${prefix}${index}`).digest('hex').toUpperCase().slice(prefix.length)}:1`;
  });
  return [...others, ...found].sort().join('\r\n');
}
