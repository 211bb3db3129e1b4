/*
 * Checks which endpoints a client ends up with when the exchange's answer is merged over the
 * built-in ones, and how often the exchange is asked. `detailsOf` feeds a canned answer or an
 * error through `createGetConnectionDetails` and collects the result by connection type. The table
 * covers answers that arrive, and the tests after it cover a failed request and the cache.
 */
import type { ConnectionType } from '../connection/connectionTypes.ts';
import { type ConnectionParams, createGetConnectionDetails, type DiscoveredEndpoints } from './connectionDetails.ts';

/**
 * The public fallback differs from the one that `params` yields, so a test can tell which of the
 * two won.
 */
const discovered: DiscoveredEndpoints = {
  main: { restEndpoint: 'https://a/api/v2', wsEndpoint: 'wss://a/ws' },
  public: { restEndpoint: '', wsEndpoint: 'wss://p/ws', wsFallbackEndpoint: 'wss://pf/ws' },
  history: { restEndpoint: 'https://h/api/v2', wsEndpoint: '' },
};
const params: ConnectionParams = { apiHost: 'api', forceInsecureProtocols: false, publicHostFallback: 'asia' };

async function detailsOf(own: Partial<ConnectionParams>, isTestnet: boolean, answer: DiscoveredEndpoints | Error) {
  const get = createGetConnectionDetails({ ...params, ...own }, isTestnet, async () => {
    // Thrown inside the async function, so it reaches the code under test as a rejected request.
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const types: ConnectionType[] = ['main', 'public', 'history'];
  return Object.fromEntries(await Promise.all(types.map(async (type) => [type, await get(type)])));
}

test.each([
  [
    'the exchange decides, except on the fallback',
    {},
    false,
    discovered,
    ['wss://a/ws', 'wss://p/ws', 'https://h/api/v2'],
  ],
  [
    'on the test network the built-in public and history hosts hold',
    {},
    true,
    discovered,
    ['wss://a/ws', 'wss://api/ws/api/v2', 'https://api/api/v2'],
  ],
  [
    'so they do with a public host of its own',
    { publicHost: 'pub' },
    false,
    discovered,
    ['wss://a/ws', 'wss://pub/ws/api/v2', 'https://api/api/v2'],
  ],
  [
    'what the answer lacks is built in',
    {},
    false,
    { main: discovered.main },
    ['wss://a/ws', 'wss://api/ws/api/v2', 'https://api/api/v2'],
  ],
])('%s', async (_name, own, isTestnet, answer, [main, open, history]) => {
  // Holds for every row: the main endpoints come from the answer, and the fallback from
  // `publicHostFallback`.
  expect(await detailsOf(own, isTestnet, answer)).toMatchObject({
    main: { type: 'main', wsEndpoint: main, restEndpoint: 'https://a/api/v2' },
    public: { type: 'public', wsEndpoint: open, wsFallbackEndpoint: 'wss://asia/ws/api/v2' },
    history: { type: 'history', restEndpoint: history },
  });
});

test('without an answer, the built-in endpoints are used', async () => {
  const warning = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The explicit undefined overrides `asia` from `params`, so no fallback endpoint is built.
  const own = { forceInsecureProtocols: true, publicHostFallback: undefined };
  expect(await detailsOf(own, false, new Error('offline'))).toEqual({
    main: { type: 'main', restEndpoint: 'http://api/api/v2', wsEndpoint: 'ws://api/ws/api/v2' },
    public: { type: 'public', restEndpoint: '', wsEndpoint: 'ws://api/ws/api/v2' },
    history: { type: 'history', restEndpoint: 'http://api/api/v2', wsEndpoint: '' },
  });
  expect(warning).toHaveBeenCalledWith(expect.stringContaining('cannot fetch connection params'));
  warning.mockRestore();
});

test('calls within 200 ms share one request', async () => {
  jest.useFakeTimers();
  const ask = jest.fn(async () => discovered);
  const get = createGetConnectionDetails(params, false, ask);
  // The first call stores its promise before it waits, so the second finds it and sends nothing.
  await Promise.all([get('main'), get('public')]);
  jest.advanceTimersByTime(150);
  await get('main');
  expect(ask).toHaveBeenCalledTimes(1);
  // Now 250 ms after the request. The call at 150 ms didn't extend the cache, otherwise this one
  // would still be served from it.
  jest.advanceTimersByTime(100);
  await get('main');
  expect(ask).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
