/** @jest-environment node */
import { randomBytes } from 'node:crypto';
import { sha1 } from '@noble/hashes/legacy.js';
import {
  answerSrpChallenge,
  calcSaltAndVerifier,
  isSrpProofValid,
  SRP_GROUP_2048,
  srpMath,
  startSrpServer,
} from './srp.ts';

/**
 * Checks the SRP arithmetic at three levels: against published vectors, against plain bigint
 * powers, and as a whole login between client and server. The first two call `srpMath` directly,
 * because they need fixed secrets or small groups, while the last goes through the wrapper
 * functions with random bytes. This helper turns hex into a bigint and drops white space, so that
 * long values can be laid out in groups.
 */
const number = (hex: string) => BigInt(`0x${hex.replace(/\s/g, '')}`);

test('agrees with the test vectors of RFC 5054, appendix B', () => {
  const N = number(`
    EEAF0AB9 ADB38DD6 9C33F80A FA8FC5E8 60726187 75FF3C0B 9EA2314C 9C256576 D674DF74 96EA81D3 383B4813 D692C6E0
    E0D5D8E2 50B98BE4 8E495C1D 6089DAD1 5DC7D7B4 6154D6B6 CE8EF4AD 69B15D49 82559B29 7BCF1885 C529F566 660E57EC
    68EDBC3C 05726CC0 2FD4CBF4 976EAA9A FD5138FE 8376435B 9FC61D2F C0EB06E3`);
  const a = number('60975527 035CF2AD 1989806F 0407210B C81EDC04 E2762A56 AFD529DD DA2D4393');
  const b = number('E487CB59 D31AC550 471E81F0 0F6928E0 1DDA08E9 74A004F4 9E61F5D1 05284D20');
  // The vectors are calculated with SHA-1, so it is passed in place of the default SHA-256.
  const math = srpMath({ N: N.toString(16), g: '2' }, sha1);

  const x = math.passwordKey('alice', 'password123', 'BEB25379D1A8581EB5A727673A2441EE');
  const v = math.publicValue(x);
  const A = math.publicValue(a);
  const B = math.serverPublicValue(v, b);

  // The values are compared in the order in which they build on each other: `B` needs `k` and `v`,
  // the scramble needs `A` and `B`, and the secret needs them all. The first failure therefore
  // points to the step that went wrong.
  expect(math.k).toBe(number('7556AA04 5AEF2CDD 07ABAF0F 665C3E81 8913186F'));
  expect(x).toBe(number('94B7555A ABE9127C C58CCF49 93DB6CF8 4D16C124'));
  expect(v).toBe(
    number(`
      7E273DE8 696FFC4F 4E337D05 B4B375BE B0DDE156 9E8FA00A 9886D812 9BADA1F1 822223CA 1A605B53 0E379BA4 729FDC59
      F105B478 7E5186F5 C671085A 1447B52A 48CF1970 B4FB6F84 00BBF4CE BFBB1681 52E08AB5 EA53D15C 1AFF87B2 B9DA6E04
      E058AD51 CC72BFC9 033B564E 26480D78 E955A5E2 9E7AB245 DB2BE315 E2099AFB`),
  );
  expect(A).toBe(
    number(`
      61D5E490 F6F1B795 47B0704C 436F523D D0E560F0 C64115BB 72557EC4 4352E890 3211C046 92272D8B 2D1A5358 A2CF1B6E
      0BFCF99F 921530EC 8E393561 79EAE45E 42BA92AE ACED8251 71E1E8B9 AF6D9C03 E1327F44 BE087EF0 6530E69F 66615261
      EEF54073 CA11CF58 58F0EDFD FE15EFEA B349EF5D 76988A36 72FAC47B 0769447B`),
  );
  expect(B).toBe(
    number(`
      BD0C6151 2C692C0C B6D041FA 01BB152D 4916A1E7 7AF46AE1 05393011 BAF38964 DC46A067 0DD125B9 5A981652 236F99D9
      B681CBF8 7837EC99 6C6DA044 53728610 D0C6DDB5 8B318885 D7D82C7F 8DEB75CE 7BD4FBAA 37089E6F 9C6059F3 88838E7A
      00030B33 1EB76840 910440B1 B27AAEAE EB4012B7 D7665238 A8E3FB00 4B117B58`),
  );
  expect(math.scramble(A, B)).toBe(number('CE38B959 3487DA98 554ED47D 70A7AE5F 462EF019'));

  const secret = number(`
    B0DC82BA BCF30674 AE450C02 87745E79 90A3381F 63B387AA F271A10D 233861E3 59B48220 F7C4693C 9AE12B0A 6F67809F
    0876E2D0 13800D6C 41BB59B6 D5979B5C 00A172B4 A2A5903A 0BDCAF8A 709585EB 2AFAFA8F 3499B200 210DCC1F 10EB3394
    3CD67FC8 8A2F39A4 BE5BEC4E C0A3212D C346D7E4 74B29EDE 8A469FFE CA686E5A`);
  // The client raises g^b to a + u·x, and the server raises A·v^u to b. Both give the same number,
  // although neither side knows the other's secret.
  expect(math.clientSecret(a, B, x)).toBe(secret);
  expect(math.serverSecret(b, A, B, v)).toBe(secret);
});

test('calculates powers like the plain remainder', () => {
  const random = () => BigInt(`0x${randomBytes(64).toString('hex')}`);
  // Pairs each g from 0 to 19 with each modulus from 2 to 21. Index 67 gives g = 7 and N = 5, for
  // which the powers 1, 2 and 13 leave 2, 4 and 2. Multiples of N, which leave 0, are covered too.
  const small = [...Array(400).keys()].map(
    (index) => [BigInt(index % 20), BigInt(2 + Math.floor(index / 20))] as const,
  );
  const large = Array.from({ length: 50 }, () => [random(), random()] as const);
  for (const [g, N] of [...small, ...large]) {
    const math = srpMath({ N: N.toString(16), g: (g % N).toString(16) });
    // The exponents are small enough to calculate the full power before taking the remainder. 13
    // is 1101 in binary, so the loop in `power` meets both set and clear bits.
    expect([1n, 2n, 13n].map(math.publicValue)).toEqual([g % N, g ** 2n % N, g ** 13n % N]);
  }
});

test('the exchange accepts the proof of the right password only', () => {
  const I = 'trader@example.com';
  const { salt, verifier } = calcSaltAndVerifier({ ...SRP_GROUP_2048, I, password: 'correct horse' }, randomBytes);
  const { b, B } = startSrpServer({ ...SRP_GROUP_2048, verifier }, randomBytes);
  const challenge = { ...SRP_GROUP_2048, I, s: salt, B };
  // Each call answers the same challenge with a new random client secret, so the result depends on
  // the password and not on one lucky value.
  const prove = (password: string) =>
    isSrpProofValid({ ...challenge, verifier, b }, answerSrpChallenge({ ...challenge, password }, randomBytes));

  expect(prove('correct horse')).toBe(true);
  // A trailing space makes a different password: nothing is trimmed before hashing.
  expect(prove('correct horse ')).toBe(false);
  const proof = answerSrpChallenge({ ...challenge, password: 'correct horse' }, randomBytes);
  // N itself is 0 modulo N, which would make the server's secret 0 for every password, so it is
  // refused before the proof is compared.
  expect(isSrpProofValid({ ...challenge, verifier, b }, { ...proof, A: SRP_GROUP_2048.N })).toBe(false);
  // The client has the matching rule for `B`, but it throws and sends no proof at all.
  expect(() => answerSrpChallenge({ ...challenge, B: '0', password: 'correct horse' }, randomBytes)).toThrow();
});
