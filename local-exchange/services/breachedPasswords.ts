import { createHash } from 'node:crypto';
import type { Service } from './Service.ts';

/** Passwords that meet all rules but count as leaked. */
export const BREACHED_PASSWORDS = ['Password1234!', 'Qwerty123456!'];

const hashOf = (text: string) => createHash('sha1').update(text).digest('hex').toUpperCase();

const hashes = BREACHED_PASSWORDS.map(hashOf);

/** "/range/PREFIX" returns the rest of all known hashes with this prefix, and how often each was seen. */
export const breachedPasswords: Service = (path) => {
  const prefix = path.slice('/range/'.length);
  const found = hashes.filter((hash) => hash.startsWith(prefix)).map((hash) => `${hash.slice(prefix.length)}:4711`);
  const others = Array.from({ length: 20 }, (_, index) => `${hashOf(`${prefix}${index}`).slice(prefix.length)}:1`);
  return [...others, ...found].sort().join('\r\n');
};
