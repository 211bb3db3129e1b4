import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

// SRP-6a: proves the password without sending it. The local exchange uses this file too, so that both sides hash alike.
// Numbers, salts and proofs are sent as lower-case hex. A number is padded to the size of N before it is hashed.

type Hash = (message: Uint8Array) => Uint8Array;

/** Returns `length` random bytes from a cryptographic source. */
export type RandomBytes = (length: number) => Uint8Array;

export type SrpGroup = { N: string; g: string };

/** The exchange's answer to the first step of a login. */
export type SrpChallenge = SrpGroup & { I: string; s: string; B: string };

/** The 2048-bit group of RFC 5054, which the exchange uses for new passwords. */
export const SRP_GROUP_2048: SrpGroup = {
  N:
    'ac6bdb41324a9a9bf166de5e1389582faf72b6651987ee07fc3192943db56050a37329cbb4a099ed8193e0757767a13dd52312ab4b03310d' +
    'cd7f48a9da04fd50e8083969edb767b0cf6095179a163ab3661a05fbd5faaae82918a9962f0b93b855f97993ec975eeaa80d740adbf4ff74' +
    '7359d041d5c33ea71d281e446b14773bca97b43a23fb801676bd207a436c6481f1d2b9078717461a5b9d32e688f87748544523b524b0d57d' +
    '5ea77a2775d2ecfa032cfbdbf52fb3786160279004e57ae6af874e7303ce53299ccc041c7bc308d82a5698f3a8d0c38271ae35f8e9dbfbb6' +
    '94b5c803d89f7ae435de236d525f54759b65e372fcd68ef20fa7111f9e4aff73',
  g: '02',
};

const SALT_BYTES = 32;
const SECRET_BYTES = 32;

const evenHex = (hex: string) => (hex.length % 2 === 0 ? hex : `0${hex}`);
const toNumber = (hex: string) => BigInt(`0x${hex}`);
const fromBytes = (bytes: Uint8Array) => toNumber(bytesToHex(bytes));

/**
 * Reduces by multiplications only, as the phones' engine takes a hundred times as long for a remainder as for a product.
 * (Barrett's method: the estimated quotient is exact or 1 too small for values below the square of the modulus.)
 */
function power(base: bigint, exponent: bigint, modulus: bigint): bigint {
  const bits = BigInt(2 * modulus.toString(2).length);
  const inverse = (1n << bits) / modulus;
  const reduce = (value: bigint) => {
    const rest = value - ((value * inverse) >> bits) * modulus;
    return rest < modulus ? rest : rest - modulus;
  };
  let result = 1n;
  let square = base % modulus;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = reduce(result * square);
    square = reduce(square * square);
  }
  return result;
}

/** The arithmetic of one group. The functions below wrap it; use those instead. */
export function srpMath(group: SrpGroup, hash: Hash = sha256) {
  const N = toNumber(group.N);
  const g = toNumber(group.g);
  const hexLength = evenHex(N.toString(16)).length;
  const toHex = (number: bigint) => number.toString(16).padStart(hexLength, '0');
  const pad = (number: bigint) => hexToBytes(toHex(number));
  const digest = (...parts: Uint8Array[]) => hash(concatBytes(...parts));
  const k = fromBytes(digest(pad(N), pad(g)));
  const scramble = (A: bigint, B: bigint) => fromBytes(digest(pad(A), pad(B)));

  return {
    N,
    k,
    toHex,
    scramble,
    /** The private key derived from the password. */
    passwordKey: (I: string, password: string, salt: string) =>
      fromBytes(digest(hexToBytes(evenHex(salt)), digest(utf8ToBytes(`${I}:${password}`)))),
    publicValue: (secret: bigint) => power(g, secret, N),
    serverPublicValue: (verifier: bigint, b: bigint) => (k * verifier + power(g, b, N)) % N,
    clientSecret(a: bigint, B: bigint, x: bigint): bigint {
      const base = (((B - k * power(g, x, N)) % N) + N) % N;
      return power(base, a + scramble(power(g, a, N), B) * x, N);
    },
    serverSecret: (b: bigint, A: bigint, B: bigint, verifier: bigint) =>
      power(A * power(verifier, scramble(A, B), N), b, N),
    proof(I: string, salt: string, A: bigint, B: bigint, secret: bigint): string {
      const hashedGenerator = digest(pad(g));
      const groupHash = digest(pad(N)).map((byte, index) => byte ^ (hashedGenerator[index] ?? 0));
      const key = digest(pad(secret));
      return bytesToHex(digest(groupHash, digest(utf8ToBytes(I)), hexToBytes(evenHex(salt)), pad(A), pad(B), key));
    },
  };
}

/** Salt and verifier of a new password. The exchange stores these and never sees the password. */
export function calcSaltAndVerifier(
  { N, g, I, password }: SrpGroup & { I: string; password: string },
  randomBytes: RandomBytes,
): { salt: string; verifier: string } {
  const math = srpMath({ N, g });
  const salt = bytesToHex(randomBytes(SALT_BYTES));
  return { salt, verifier: math.toHex(math.publicValue(math.passwordKey(I, password, salt))) };
}

/** The client's answer to a challenge: its public value and the proof that it knows the password. */
export function answerSrpChallenge(
  { N, g, I, s, B, password }: SrpChallenge & { password: string },
  randomBytes: RandomBytes,
): { A: string; M1: string } {
  const math = srpMath({ N, g });
  const serverValue = toNumber(B);
  // With a multiple of N, a server could compute the session key without the verifier.
  if (serverValue % math.N === 0n) throw new Error('The login challenge is not valid');
  const a = fromBytes(randomBytes(SECRET_BYTES));
  const A = math.publicValue(a);
  const secret = math.clientSecret(a, serverValue, math.passwordKey(I, password, s));
  return { A: math.toHex(A), M1: math.proof(I, s, A, serverValue, secret) };
}

/** The exchange's side of a login. Send `B` to the client, and keep `b` until its proof arrives. */
export function startSrpServer(
  { N, g, verifier }: SrpGroup & { verifier: string },
  randomBytes: RandomBytes,
): { b: string; B: string } {
  const math = srpMath({ N, g });
  const b = fromBytes(randomBytes(SECRET_BYTES));
  return { b: b.toString(16), B: math.toHex(math.serverPublicValue(toNumber(verifier), b)) };
}

/** Whether the client's `A` and `M1` prove the password behind the verifier. False for malformed input. */
export function isSrpProofValid(
  challenge: SrpChallenge & { verifier: string; b: string },
  answer: { A: unknown; M1: unknown },
): boolean {
  const { A, M1 } = answer;
  if (typeof A !== 'string' || typeof M1 !== 'string' || !/^[0-9a-f]+$/i.test(A)) return false;
  const math = srpMath(challenge);
  const clientValue = toNumber(A);
  // With a multiple of N the secret would be 0, whatever the password.
  if (clientValue >= math.N || clientValue === 0n) return false;
  const serverValue = toNumber(challenge.B);
  const secret = math.serverSecret(toNumber(challenge.b), clientValue, serverValue, toNumber(challenge.verifier));
  return math.proof(challenge.I, challenge.s, clientValue, serverValue, secret) === M1.toLowerCase();
}
