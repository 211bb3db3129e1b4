import { createHash } from 'node:crypto';

const BASE58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';
const BECH32 = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';

type Network = { prefix: string; letters: string; length: number; shape: RegExp };

const ethereum: Network = {
  prefix: '0x',
  letters: '0123456789abcdef',
  length: 40,
  shape: /^0x[0-9a-f]{40}$/i,
};

const networks: Partial<Record<string, Network>> = {
  BTC: { prefix: 'bc1q', letters: BECH32, length: 38, shape: /^(bc1[a-z0-9]{39,59}|[13][1-9A-HJ-NP-Za-km-z]{25,34})$/ },
  SOL: { prefix: '', letters: BASE58, length: 44, shape: /^[1-9A-HJ-NP-Za-km-z]{32,44}$/ },
  XRP: {
    prefix: 'X',
    letters: BASE58,
    length: 46,
    shape: /^(X[1-9A-HJ-NP-Za-km-z]{46}|r[1-9A-HJ-NP-Za-km-z]{24,34})$/,
  },
};

const networkOf = (currency: string): Network => networks[currency] ?? ethereum;

/** A made-up address in the format of the currency's network, fixed for each owner. ERC-20 coins share one address. */
export function addressFor(currency: string, owner: string): string {
  const { prefix, letters, length } = networkOf(currency);
  const bytes = createHash('sha512').update(`${prefix}${owner}`).digest();
  return prefix + Array.from(bytes.subarray(0, length), (byte) => letters[byte % letters.length]).join('');
}

export const isAddress = (currency: string, text: unknown): text is string =>
  typeof text === 'string' && networkOf(currency).shape.test(text);

export const isSameAddress = (currency: string, a: string, b: string): boolean =>
  networkOf(currency) === ethereum ? a.toLowerCase() === b.toLowerCase() : a === b;
