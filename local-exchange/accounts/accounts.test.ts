/** @jest-environment node */
import type { JsonRpcError } from '../../src/api-client/types/errors.ts';
import type { TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import { type RunningExchange, startExchange } from '../server.ts';
import { DEMO_API_KEYS, DEMO_LOGINS } from './demoLogins.ts';
import { totpCode } from './totp.ts';

/**
 * A refusal comes back as `error` beside an absent `result`, so the tests can compare codes and
 * reasons without catching anything.
 */
type Answer<Result> = { result?: Result; error?: JsonRpcError };

let exchange: RunningExchange;

// All tests share this one exchange. The clock that one test moves stays moved and the sessions it
// ends stay ended, so every test logs in for itself instead of reusing tokens.
beforeAll(async () => {
  exchange = await startExchange({ markets: { strikes: 3 } });
});
afterAll(() => exchange.close());

/**
 * Without `tokens` the header carries an empty bearer token. The refresh test relies on this to
 * see how a request without a login is refused.
 */
async function ask<Result>(method: string, params: object = {}, tokens?: TokenSetRecord): Promise<Answer<Result>> {
  const response = await fetch(`${exchange.url}/api/v2`, {
    method: 'POST',
    headers: { authorization: `Bearer ${tokens?.access_token ?? ''}` },
    body: JSON.stringify({ method, params }),
  });
  return response.json();
}

/**
 * An unknown `clientId` leaves the secret undefined, and JSON drops such a field. A failed login
 * throws here, so that a test doesn't go on with missing tokens.
 */
async function logInByKey(clientId: string): Promise<TokenSetRecord> {
  const key = DEMO_API_KEYS.find((one) => one.clientId === clientId);
  const params = { grant_type: 'client_credentials', client_id: clientId, client_secret: key?.clientSecret };
  const { result } = await ask<TokenSetRecord>('public/auth', params);
  if (!result) throw new Error(`${clientId} cannot log in`);
  return result;
}

test('a login challenge works once, and only together with its `lsk`', async () => {
  const [trader] = DEMO_LOGINS;
  const hello = async () => {
    const { result } = await ask<Record<string, string>>('public/login', { request: 'hello', email: trader?.email });
    return { request: 'authenticate', challenge: result?.challenge, lsk: result?.lsk, password: trader?.password };
  };
  const answer = await hello();
  expect((await ask('public/login', answer)).result).toHaveProperty('refresh_token');
  // Password and `lsk` are still right here; only the challenge has been used before.
  expect((await ask('public/login', answer)).error?.code).toBe(13004);
  // A fresh challenge makes the wrong `lsk` the sole cause of this refusal.
  expect((await ask('public/login', { ...(await hello()), lsk: 'other' })).error?.code).toBe(13004);
});

test('one-time passwords match the test vectors of RFC 6238', () => {
  const secret = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';
  // The vectors are in seconds and `totpCode` takes milliseconds: 59 s becomes 59000 ms, which is
  // time step 1. The second code also proves that a leading zero is kept.
  expect([59, 1111111109, 20000000000].map((seconds) => totpCode(secret, seconds * 1000))).toEqual([
    '287082',
    '081804',
    '353130',
  ]);
});

test('a refresh token works once, an access token expires, and both end with the session', async () => {
  const first = await logInByKey('demo-full');
  const refresh = ({ refresh_token }: TokenSetRecord) =>
    ask<TokenSetRecord>('public/auth', { grant_type: 'refresh_token', refresh_token });
  // Gives undefined when the request succeeds, which is how the test recognises a token that still
  // works.
  const reasonOf = async (tokens?: TokenSetRecord) => (await ask('private/get_user_locks', {}, tokens)).error?.data;
  const { result: second = first } = await refresh(first);
  expect((await refresh(first)).error?.data).toEqual({ reason: 'invalid_token' });
  expect(await reasonOf(second)).toBeUndefined();
  // `expires_in` is in seconds and the clock moves by milliseconds. Only the access token runs
  // out: the refresh token of the same set still works below.
  exchange.control.moveClock({ ms: second.expires_in * 1000 });
  expect(await reasonOf(second)).toEqual({ reason: 'invalid_token' });
  const { result: third = first } = await refresh(second);
  // The reason changes from `invalid_token` to `session_not_found`, so a client can tell an ended
  // session from an outdated token.
  exchange.control.endSessions({ account: 'trader' });
  expect(await reasonOf(third)).toEqual({ reason: 'session_not_found' });
  expect((await refresh(third)).error?.data).toEqual({ reason: 'session_not_found' });
  expect(await reasonOf()).toEqual({ reason: 'invalid_token' });
});

// The last column is the expected reason, or undefined if the call is allowed.
// `private/account_settings` is called without parameters here, which counts as reading, so a read
// scope is enough.
test.each([
  ['demo-read', 'private/get_open_orders', undefined],
  ['demo-read', 'private/cancel_all', 'required scope trade:read_write'],
  ['demo-read', 'private/account_settings', undefined],
  ['demo-read', 'private/kv/put', 'required scope account:read_write'],
  ['demo-no-account', 'private/get_account_summaries', 'required scope account:read'],
  ['demo-no-account', 'private/get_open_orders', undefined],
])('the scope of %s decides about %s', async (clientId, method, reason) => {
  const { error } = await ask(method, {}, await logInByKey(clientId));
  expect(error?.data).toEqual(reason && { reason });
});

test('a token cannot be exchanged for an account of another user', async () => {
  const { refresh_token } = await logInByKey('demo-full');
  const { error } = await ask('public/exchange_token', { refresh_token, subject_id: 1101 });
  expect(error?.code).toBe(13021);
});
