import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Writes an Ethereum address with its checksum, which is encoded in upper and lower case. Others stay unchanged. */
export function toChecksumAddress(address: string): string {
  if (!/^0x[0-9a-f]{40}$/i.test(address)) return address;
  const digits = address.slice(2).toLowerCase();
  const hash = bytesToHex(keccak_256(utf8ToBytes(digits)));
  return `0x${[...digits].map((digit, i) => (Number.parseInt(hash.charAt(i), 16) >= 8 ? digit.toUpperCase() : digit)).join('')}`;
}
