import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { fetchWithin } from '../../api-client/connection/fetchJson';

const TIMEOUT_MS = 10_000;
const PREFIX_LENGTH = 5;

/** SHA-1 doesn't protect anything here: the lists of leaked passwords are indexed by it. */
export const getInsecureSha1Hash = async (text: string): Promise<string> =>
  bytesToHex(sha1(utf8ToBytes(text))).toUpperCase();

/** The remaining digits of all known hashes with this prefix, each followed by a count. */
export const fetchPwnedPasswordsHashes = (prefix: string, serviceUrl: string): Promise<string[]> =>
  fetchWithin(`${serviceUrl}/range/${prefix}`, TIMEOUT_MS, async (response) => {
    if (!response.ok) throw new Error(`The list of leaked passwords answered ${response.status}`);
    return (await response.text()).split('\r\n');
  });

/** Whether a password is known to have leaked. Only the start of its hash leaves the device. */
export async function isPasswordPwned(password: string, serviceUrl: string): Promise<boolean> {
  const hash = await getInsecureSha1Hash(password);
  const lines = await fetchPwnedPasswordsHashes(hash.slice(0, PREFIX_LENGTH), serviceUrl);
  return lines.some((line) => line.includes(hash.slice(PREFIX_LENGTH)));
}
