/** @jest-environment node */
import { callsOf } from './callTable.ts';
import { HistoryClient, type HistoryClientConfig } from './HistoryClient.ts';

const bothOn = { isHistoryClientLastTradesEnabled: true, isHistoryClientUserTradesEnabled: true };

/** Records the requests to the endpoint and to the client. */
function startHistory(config: HistoryClientConfig, endpoint?: string, body: unknown = { result: 'by HTTP' }) {
  // Holds the requests to both sources in order: the bare method name for the client, the full URL
  // for HTTP, followed by the Authorization header if there is one.
  const asked: string[] = [];
  const getAuthData = () => ({ access_token: 'token-1', refresh_token: '', expires_in: 900, scope: '' });
  const calls = callsOf({
    sendMessage: async (method) => asked.push(method),
    fetch: async () => undefined,
    getRestApiEndpoint: () => '',
    getAuthData,
    randomBytes: (length) => new Uint8Array(length),
  });
  // Builds a new response for each call, because a response body can be read only once.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    asked.push([url, new Headers(init?.headers).get('Authorization')].filter(Boolean).join(' '));
    return Response.json(body);
  });
  const history = new HistoryClient({ ...calls, getAuthData }, config);
  // Without this call the history has no endpoint, which is what the first case of the table
  // needs.
  if (endpoint) history.init(endpoint);
  return { history, asked };
}

// Puts the real `fetch` back, so that the mock doesn't leak into the next test.
afterEach(() => jest.restoreAllMocks());

// The last column names the expected source: a URL means HTTP, a method name the client. The URLs
// also pin the encoding: `count: undefined` disappears from the query, and "BTC&x=1" becomes
// "BTC%26x%3D1", so it can't add a parameter of its own.
test.each<[string, HistoryClientConfig, string | undefined, (history: HistoryClient) => Promise<unknown>, string]>([
  [
    'no endpoint',
    bothOn,
    undefined,
    (h) => h.getUserTradesByCurrency({ currency: 'BTC' }),
    'private/get_user_trades_by_currency',
  ],
  [
    'a switched-off flag',
    {},
    'https://h.test',
    (h) => h.getLastTradesByInstrument({ instrument_name: 'X', end_seq: 5 }),
    'public/get_last_trades_by_instrument',
  ],
  [
    'the newest trades',
    bothOn,
    'https://h.test',
    (h) => h.getLastTradesByInstrument({ instrument_name: 'X' }),
    'public/get_last_trades_by_instrument',
  ],
  [
    'older trades',
    bothOn,
    'https://h.test',
    (h) => h.getLastTradesByInstrument({ instrument_name: 'X', count: undefined, end_seq: 5 }),
    'https://h.test/public/get_last_trades_by_instrument?instrument_name=X&end_seq=5',
  ],
  [
    'trades of combos',
    bothOn,
    'https://h.test',
    (h) => h.getLastTradesByCurrency({ kind: 'combo' }),
    'https://h.test/public/get_last_trades_by_currency?kind=combo',
  ],
  [
    "the user's trades, with the token",
    bothOn,
    'https://h.test',
    (h) => h.getUserTradesByCurrency({ currency: 'BTC&x=1' }),
    'https://h.test/private/get_user_trades_by_currency?currency=BTC%26x%3D1 bearer token-1',
  ],
])('uses the right source: %s', async (_, config, endpoint, read, expected) => {
  const { history, asked } = startHistory(config, endpoint);
  await read(history);
  // Comparing the whole list also proves that the other source wasn't asked as well.
  expect(asked).toEqual([expected]);
});

// The mocked response has the status 200, so it is the `error` field in the body that makes the
// call reject, with the same code and message.
test('an error over HTTP rejects, as it does over the connection', async () => {
  const error = { code: -32602, message: 'Invalid params' };
  const { history } = startHistory(bothOn, 'https://h.test', { error });
  await expect(history.getUserTradesByCurrency({ currency: 'BTC' })).rejects.toEqual(error);
});
