/*
 * Handles both halves of passkey login without a WebAuthn library: reading a newly created
 * credential and checking a signature made with it. Both paths first compare the client data with
 * the expected challenge, purpose and origin, and then examine the authenticator data.
 * Registration goes on to cut the id and the public key out of those bytes, while login verifies
 * the signature over them. Input that can't be parsed throws in the helpers, and the two exported
 * checks turn that into undefined or false.
 */
import { createHash, createPrivateKey, createPublicKey, type KeyObject, verify } from 'node:crypto';
import type { PasskeyAuthorizationData } from '../../src/api-client/types/security.ts';
import { type CborValue, decodeCbor } from './cbor.ts';

/**
 * Must fit the host name of the page as well as the hash in the authenticator data, so changing it
 * invalidates existing credentials.
 */
export const RP_ID = 'localhost';

/** ES256 and RS256. */
export const PASSKEY_ALGORITHMS = [-7, -257];

/** A registered credential. Its id is in standard base64, not base64url. */
export type Passkey = { credentialId: string; publicKey: KeyObject };

/** Derives the registered credential from a private key. */
export function toPasskey({ credentialId, privateKey }: { credentialId: string; privateKey: string }): Passkey {
  const key = createPrivateKey({ key: Buffer.from(privateKey, 'base64'), format: 'der', type: 'pkcs8' });
  return { credentialId, publicKey: createPublicKey(key) };
}

/**
 * Bits of the flags byte: 69 is 64 + 4 + 1, so it has both.
 */
const USER_PRESENT = 1;
const CREDENTIAL_INCLUDED = 64;
/**
 * The flags follow the 32-byte hash of `RP_ID`. After them come a counter of 4 bytes, an
 * authenticator id of 16 and the credential id's length of 2, so the credential id starts at 33 +
 * 4 + 16 + 2 = 55.
 */
const FLAGS_AT = 32;
const CREDENTIAL_AT = 55;

const sha256 = (bytes: Buffer | string) => createHash('sha256').update(bytes).digest();
/**
 * Node's decoder also accepts base64url, so challenges in either alphabet can be compared as
 * bytes. Anything but a string becomes an empty buffer.
 */
const fromBase64 = (text: unknown) => Buffer.from(typeof text === 'string' ? text : '', 'base64');

/** Checks that the client data answer this challenge and come from a page of this machine. */
function isAnswerTo(challenge: string, type: 'webauthn.create' | 'webauthn.get', clientData: Buffer): boolean {
  const answer: { type?: unknown; challenge?: unknown; origin?: unknown } = JSON.parse(clientData.toString());
  const { hostname } = new URL(String(answer.origin));
  // The dot matters: `app.localhost` is accepted, `notlocalhost` is not. The port plays no part.
  const isOurPage = hostname === RP_ID || hostname.endsWith(`.${RP_ID}`);
  return answer.type === type && isOurPage && fromBase64(answer.challenge).equals(fromBase64(challenge));
}

function isForUs(authenticatorData: Buffer): boolean {
  const isPresent = Boolean((authenticatorData[FLAGS_AT] ?? 0) & USER_PRESENT);
  return isPresent && authenticatorData.subarray(0, FLAGS_AT).equals(sha256(RP_ID));
}

/** Reads a COSE public key, the format that authenticators use. */
function readPublicKey(key: CborValue): KeyObject {
  if (!(key instanceof Map)) throw new Error('No key');
  const part = (label: number) => {
    const value = key.get(label);
    if (!Buffer.isBuffer(value)) throw new Error(`No part ${label}`);
    return value.toString('base64url');
  };
  if (!PASSKEY_ALGORITHMS.includes(Number(key.get(3)))) throw new Error('Unknown algorithm');
  // The same label means different things by key type: -2 is the x coordinate of an EC key but the
  // exponent of an RSA key.
  const jwk =
    key.get(3) === -7
      ? { kty: 'EC', crv: 'P-256', x: part(-2), y: part(-3) }
      : { kty: 'RSA', n: part(-1), e: part(-2) };
  return createPublicKey({ format: 'jwk', key: jwk });
}

/** Returns the new passkey, or undefined if it is invalid or was not created for this challenge. */
export function readNewPasskey(
  challenge: string,
  { attestationObject, clientDataJSON }: { attestationObject?: unknown; clientDataJSON?: unknown },
): Passkey | undefined {
  try {
    if (!isAnswerTo(challenge, 'webauthn.create', fromBase64(clientDataJSON))) return undefined;
    const attestation = decodeCbor(fromBase64(attestationObject)).value;
    const data = attestation instanceof Map ? attestation.get('authData') : undefined;
    if (!Buffer.isBuffer(data) || !isForUs(data) || !((data[FLAGS_AT] ?? 0) & CREDENTIAL_INCLUDED)) return undefined;
    // The length is in the two bytes before the id. With 16 there, the id ends at 71, where the
    // public key begins.
    const idEnd = CREDENTIAL_AT + data.readUInt16BE(CREDENTIAL_AT - 2);
    return {
      credentialId: data.subarray(CREDENTIAL_AT, idEnd).toString('base64'),
      publicKey: readPublicKey(decodeCbor(data.subarray(idEnd)).value),
    };
  } catch {
    return undefined;
  }
}

/** Checks that the passkey has signed the challenge. */
export function isSignedBy(passkey: Passkey, challenge: string, answer: Partial<PasskeyAuthorizationData>): boolean {
  try {
    const clientData = fromBase64(answer.clientDataJSON);
    const authenticatorData = fromBase64(answer.authenticatorData);
    if (
      passkey.credentialId !== answer.credentialId ||
      !isAnswerTo(challenge, 'webauthn.get', clientData) ||
      !isForUs(authenticatorData)
    )
      return false;
    // The signature covers the client data as received, so hash the original bytes, never JSON
    // that was serialized again.
    const signed = Buffer.concat([authenticatorData, sha256(clientData)]);
    return verify('sha256', signed, passkey.publicKey, fromBase64(answer.signature));
  } catch {
    return false;
  }
}
