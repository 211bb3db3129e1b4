/** @jest-environment node */
import { randomBytes } from 'node:crypto';
import { answerSrpChallenge, isSrpProofValid, SRP_GROUP_2048, startSrpServer } from '../auth/srp.ts';
import { noAnswerError } from '../connection/apiErrors.ts';
import type { RestAnswer } from '../connection/connectionTypes.ts';
import { callsOf, longestWaits, moneyMethods } from './callTable.ts';

/**
 * The leading slash is part of the key, so a test can answer `/public/get_instruments` over HTTP
 * and `public/get_instruments` over the connection differently.
 */
type Answers = Record<string, unknown>;

/** A connection with fixed answers by wire method or path. An `Error` rejects. */
function startCalls(answers: Answers = {}) {
  // Both ways of sending write to this one list, so it also shows their order. A message is kept
  // as method, parameters and options; an HTTP request as verb, path and parameters.
  const sent: unknown[][] = [];
  // Being async, it turns the throw below into a rejected promise, which is how a real connection
  // would report a failure.
  const answer = async (name: string) => {
    if (answers[name] instanceof Error) throw answers[name];
    // A name without a fixed answer resolves with undefined, which for `fetch` stands for no
    // usable answer.
    return answers[name];
  };
  const calls = callsOf({
    sendMessage: (...message) => {
      // As on the wire, without undefined fields
      sent.push(JSON.parse(JSON.stringify(message.filter((part) => part !== undefined))));
      // The message is recorded before it is answered, so rejected calls show up in `sent` too.
      return answer(message[0]);
    },
    fetch: (request) => {
      // Rows leave `method` out for a GET, hence the default.
      sent.push([request.method ?? 'get', request.path, request.params]);
      return answer(request.path) as Promise<RestAnswer<unknown> | undefined>;
    },
    getRestApiEndpoint: () => 'https://exchange.test/api/v2',
    // The access token is the one that the financial proofs test expects in the `Authorization`
    // header.
    getAuthData: () => ({ access_token: 'token-1', refresh_token: '', expires_in: 900, scope: '' }),
    randomBytes,
  });
  return { calls, sent };
}

type Calls = ReturnType<typeof startCalls>['calls'];

/**
 * `as const` keeps `direction` a literal instead of a plain string. The order's direction decides
 * the wire method: `sell` is expected to go out as `private/sell`, with the direction still among
 * the parameters.
 */
const order = { instrument_name: 'BTC-PERPETUAL', direction: 'sell', type: 'limit', amount: 10, price: 100 } as const;

// Each row holds a name, a call and the full list of messages it should cause, in order. An
// additional message fails the test as much as a missing one.
test.each<[string, (calls: Calls) => Promise<unknown>, unknown[][]]>([
  [
    'one argument, unchanged',
    (c) => c.getTicker({ instrument_name: 'X' }),
    [['public/ticker', { instrument_name: 'X' }]],
  ],
  [
    'no argument, even when a list hands one over',
    (c) => Promise.all([1].map(c.getCurrencies)),
    [['public/get_currencies']],
  ],
  [
    'a leading slash',
    (c) => c.forgetSecureDevices({ device: 'd' }),
    [['/private/forget_secure_devices', { device: 'd' }]],
  ],
  ['a currency', (c) => c.getComboDetailsList('any'), [['public/get_combos', { currency: 'any' }]]],
  ['an order, its direction included', (c) => c.makeOrder(order), [['private/sell', order]]],
  [
    'a close by limit',
    (c) => c.closePosition({ instrument_name: 'X', price: 100 }),
    [['private/close_position', { instrument_name: 'X', price: 100, type: 'limit' }]],
  ],
  [
    'a close by market',
    (c) => c.closePosition({ instrument_name: 'X' }),
    [['private/close_position', { instrument_name: 'X', type: 'market' }]],
  ],
  [
    'a close of a given type',
    (c) => c.closePosition({ instrument_name: 'X', price: 1, type: 'market' }),
    [['private/close_position', { instrument_name: 'X', price: 1, type: 'market' }]],
  ],
  ['open orders of every kind', (c) => c.getOpenOrders(), [['private/get_open_orders', {}]]],
  [
    'several cancels',
    (c) => c.cancelOrders({ order_ids: ['1', '2'] }),
    [
      ['private/cancel', { order_id: '1' }],
      ['private/cancel', { order_id: '2' }],
    ],
  ],
  [
    'limits that are lifted',
    (c) => c.removeBlockRfqLimits({ currency: 'BTC', allowed: false }),
    [['private/set_block_rfq_account_quote_limits', { currency: 'BTC', allowed: true }]],
  ],
  ['all providers', (c) => c.getVasps({ includeSubsidiaries: true }), [['private/vasps', { subsidiaries: true }]]],
  ['the providers', (c) => c.getVasps(), [['private/vasps', {}]]],
  [
    'a key of an account',
    (c) => c.getSecurityKeysActivationData({ type: 'tfa', name: 'n' }),
    [['private/get_security_key_activation_data', { type: 'tfa', name: 'n' }]],
  ],
  [
    'a key of a registration',
    (c) => c.getSecurityKeysActivationData({ type: 'tfa', name: 'n', provider: 'apple' }),
    [['public/get_security_key_activation_data_for_oauth_registration', { type: 'tfa', name: 'n', provider: 'apple' }]],
  ],
  ['options', (c) => c.swapAuth(true), [['private/swap_auth', {}, { suppressError: true }]]],
  [
    'a value to keep',
    (c) => c.saveToKeyValueStore('notes', { a: 1 }),
    [['post', '/private/kv/put', { key: 'notes', value: '{"a":1}' }]],
  ],
])('sends %s', async (_, run, expected) => {
  // Saving a value rejects without a body, so it needs an answer here. The other calls in the
  // table settle for undefined.
  const { calls, sent } = startCalls({ '/private/kv/put': { result: 'ok' } });
  await run(calls);
  expect(sent).toEqual(expected);
});

test('calls that trade, move funds or change an order are marked, others are not', () => {
  const money = ['private/buy', 'private/sell', 'private/edit', 'private/close_position', 'private/withdraw'];
  const others = ['private/cancel', 'private/get_positions', 'public/ticker', 'private/create_block_rfq'];
  // Filtering for the methods that break the rule, instead of asserting a boolean, makes a failure
  // print their names.
  expect(money.filter((method) => !moneyMethods.has(method))).toEqual([]);
  expect(others.filter((method) => moneyMethods.has(method))).toEqual([]);
});

test.each([
  ['private/buy', 0],
  ['private/add_to_address_book', 0],
  ['private/create_block_rfq', 0],
  ['private/cancel', 5_000],
  ['private/get_positions', undefined],
])('%s waits for a connection for at most %s ms', (method, longestWaitMs) => {
  // A method without a limit has no entry in the map, hence undefined. A limit of 0 must survive
  // as an entry, because it means failing at once and not waiting forever.
  expect(longestWaits.get(method)).toBe(longestWaitMs);
});

test('an address whose owner the exchange could not determine rejects', async () => {
  // The text `error` arrives as a normal, resolved answer, so the method itself has to turn it
  // into a rejection.
  const { calls } = startCalls({ 'private/address_ownership': 'error' });
  await expect(calls.getAddressOwner({ currency: 'BTC', address: 'a' })).rejects.toThrow('Unknown server error');
});

test('an empty form is not sent', async () => {
  const { calls, sent } = startCalls();
  await expect(calls.submitIndividualForm({})).rejects.toThrow(
    'Calling submitIndividualForm with empty params is not allowed',
  );
  // The rejection alone would not show that the check comes before sending.
  expect(sent).toEqual([]);
});

// Two ways for HTTP to fail: a body with an `error`, and no body at all. Both must lead to the
// second attempt.
test.each([
  ['refuses', { error: { code: -32000, message: 'busy' } }],
  ['cannot be reached', undefined],
])('instruments come over the connection when HTTP %s', async (_, body) => {
  // A refusal is logged before the fallback, which would otherwise clutter the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const { calls, sent } = startCalls({ '/public/get_instruments': body, 'public/get_instruments': ['an instrument'] });
  await expect(calls.fetchInstruments({ currency: 'any' })).resolves.toEqual(['an instrument']);
  // The last entry is compared because the HTTP request comes before it in `sent`.
  expect(sent.at(-1)).toEqual(['public/get_instruments', { currency: 'any' }]);
});

test('a registration sends a verifier for the password, and never the password itself', async () => {
  const group = SRP_GROUP_2048;
  // `final_register` has no fixed answer, so it resolves with undefined. Only what is sent to it
  // matters here.
  const { calls, sent } = startCalls({ 'public/register': { code: 'c1', I: 'identity', ...group } });
  await calls.register({
    username: 'u',
    email: 'u@mail.test',
    password: 'secret-1',
    country: 'PAN',
    lang: 'en',
    affiliate: '',
    referrer: '',
  });
  // Searches all messages as one text, so the password is found in whatever field it might end up.
  expect(JSON.stringify(sent)).not.toContain('secret-1');

  // The first message is `public/register`, the second the one examined. `s` and `V` are split off
  // because they can't be compared with fixed values; the rest must match exactly, so an
  // additional field would fail the test.
  const [method, { s, V, ...rest }] = sent[1] as [string, { s: string; V: string }];
  expect([method, rest]).toEqual(['public/final_register', { code: 'c1', email: 'u@mail.test' }]);
  // Plays a whole login against the values that were sent. The proof from the same password is
  // accepted only if `s` and `V` belong together and to that password.
  const { b, B } = startSrpServer({ ...group, verifier: V }, randomBytes);
  const challenge = { ...group, I: 'identity', s, B };
  const proof = answerSrpChallenge({ ...challenge, password: 'secret-1' }, randomBytes);
  expect(isSrpProofValid({ ...challenge, verifier: V, b }, proof)).toBe(true);
});

describe('values stored at the exchange', () => {
  // As an `Error`, it makes the connection reject instead of answer. Its message is what the
  // reading code compares with, so the text matters.
  const notFound = Object.assign(new Error('not_found'), { code: 13020 });

  test.each([
    ['one value', { key: 'a' }, '[1,2]', [1, 2]],
    ['several values', { keys: ['a', 'b'] }, { a: '1', b: '"x"' }, { a: 1, b: 'x' }],
    ['undefined without a value', { key: 'a' }, notFound, undefined],
  ])('are read: %s', async (_, keys, stored, value) => {
    // The stored values are JSON text: `[1,2]` as a string comes back as an array, and with
    // several keys each field is parsed by itself.
    const { calls } = startCalls({ '/private/kv/get': stored });
    await expect(calls.getFromKeyValueStore(keys)).resolves.toEqual(value);
  });

  test('a missing value rejects on request', async () => {
    const { calls } = startCalls({ '/private/kv/get': notFound });
    // `toBe` checks that the very same error comes through, not a wrapped copy.
    await expect(calls.getFromKeyValueStore({ key: 'a' }, { ignoreNotFound: false })).rejects.toBe(notFound);
  });

  // HTTP requests resolve even when they fail, so the method must look into the body. A refusal
  // rejects with the error from the body, and a missing body with `no_answer`.
  test.each([
    ['refused', { error: { code: 10028, message: 'too_many_requests' } }, { code: 10028 }],
    ['unanswered', undefined, { message: 'no_answer' }],
  ])('a %s value does not count as saved', async (_, body, error) => {
    const { calls } = startCalls({ '/private/kv/put': body });
    await expect(calls.saveToKeyValueStore('a', 1)).rejects.toMatchObject(error);
  });
});

describe('financial proofs', () => {
  const notImplemented = { error: { code: -32601, message: 'Method not found' } };
  const older = 'https://exchange.test/api/v2/private/submit_financial_proofs';

  // Replaces the global `fetch`, since this call doesn't go through `connection.fetch`. Answers
  // are used up in order, and any request beyond them gets a 500 without a body.
  function answerFetch(...answers: [body: unknown, status: number][]) {
    return jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
      const [body, status] = answers.shift() ?? [undefined, 500];
      return new Response(JSON.stringify(body), { status });
    });
  }

  // Without this, the next test would get the same spy back and also count the calls made here, so
  // its check for exactly one request would fail.
  afterEach(() => jest.restoreAllMocks());

  test('fall back to the older path if the exchange does not know the new one', async () => {
    const fetched = answerFetch([notImplemented, 400], [{ result: 'ok' }, 200]);
    await expect(startCalls().calls.submitFinancialProofs({ a: 1 })).resolves.toBe('ok');
    // Both requests carry the same parameters; only the path in `method` changes.
    expect(fetched.mock.calls.map(([, init]) => JSON.parse(String(init?.body)))).toEqual([
      { params: { a: 1 }, method: '/private/submit_individual_proofs' },
      { params: { a: 1 }, method: '/private/submit_financial_proofs' },
    ]);
    // The fallback must be authorized as well, with the token from `getAuthData`.
    expect(fetched).toHaveBeenLastCalledWith(
      older,
      expect.objectContaining({ headers: expect.objectContaining({ Authorization: 'bearer token-1' }) }),
    );
  });

  test('that are refused reject with the response, still unread', async () => {
    const refusal = { error: { code: -32602, message: 'Invalid params' } };
    const fetched = answerFetch([refusal, 400]);
    // Both handlers belong to one `then`, so the error for an unexpected success isn't caught by
    // the second one and fails the test. An expected rejection becomes the value to inspect.
    const response: Response = await startCalls()
      .calls.submitFinancialProofs({})
      .then(
        () => Promise.reject(new Error('It was accepted')),
        (rejection) => rejection,
      );
    // A response body can be read only once, so this fails if the method has consumed it before
    // rejecting.
    await expect(response.json()).resolves.toEqual(refusal);
    // Only an unknown method leads to the older path. Invalid parameters would be refused there
    // too, so there must be no second request.
    expect(fetched).toHaveBeenCalledTimes(1);
  });
});

test('a record where a list belongs counts as an empty answer', async () => {
  const { calls } = startCalls({ 'private/get_open_orders': {}, 'private/get_subaccounts': {}, 'private/vasps': [] });
  await expect(calls.getOpenOrders()).rejects.toEqual(noAnswerError('empty'));
  await expect(calls.getSubaccounts()).rejects.toEqual(noAnswerError('empty'));
  // The counterpart of the two above: an empty array is a proper list and must not be taken for an
  // empty answer.
  await expect(calls.getVasps()).resolves.toEqual([]);
});

test('an RFQ has no nulls, and a page without its RFQs counts as an empty answer', async () => {
  const { calls } = startCalls({
    'private/get_block_rfqs': { block_rfqs: [{ block_rfq_id: 1, trades: null, hedge: null }], continuation: null },
    'private/get_block_rfq_user_info': { parent: null, users: null },
    'public/get_block_rfq_trades': { block_rfqs: null },
  });
  // The nulls inside the RFQ are gone, while the null `continuation` of the page stays.
  await expect(calls.getBlockRfqs({})).resolves.toEqual({ block_rfqs: [{ block_rfq_id: 1 }], continuation: null });
  await expect(calls.getBlockRfqUserInfo()).resolves.toEqual({ users: [] });
  await expect(calls.getBlockRfqTrades({ count: 10 })).rejects.toEqual(noAnswerError('empty'));
});
