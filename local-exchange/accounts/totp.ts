import { createHmac, randomBytes } from 'node:crypto';

const STEP_MS = 30_000;
const BASE32 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

function decodeBase32(text: string): Buffer {
  const bits = [...text].map((letter) => BASE32.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
}

/** The six-digit code that an authenticator app shows at a given time. */
export function totpCode(secret: string, timeMs: number): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(timeMs / STEP_MS)));
  const digest = createHmac('sha1', decodeBase32(secret)).update(counter).digest();
  const number = digest.readUInt32BE((digest[digest.length - 1] ?? 0) & 15) & 0x7fffffff;
  return String(number % 1_000_000).padStart(6, '0');
}

/** Also accepts the previous and the next code, because clocks differ and typing takes time. */
export function isTotpCode(secret: string, code: unknown, timeMs: number): boolean {
  return [-STEP_MS, 0, STEP_MS].some((shift) => totpCode(secret, timeMs + shift) === code);
}

export function newTotpSecret(): string {
  return Array.from(randomBytes(16), (byte) => BASE32[byte % BASE32.length]).join('');
}
