/*
 * Tests the two hooks behind the lists of past broker trades against a test app with canned
 * answers. The first group covers recent requests: expiry by the clock, live reports and the
 * search by name. The last test pages through the history with a small page size. All of them run
 * on fake timers, so time passes only when a test says so.
 */
import { act, renderHook } from '@testing-library/react';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import { BLOCK_TRADE_VALIDITY_TIME } from '../../store/user/blockTrades';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { useBrokerageHistory } from './useBrokerageHistory';
import { useBrokerRecentTrades } from './useBrokerRecentTrades';

const NOW = Date.parse('2026-12-25T12:00:00Z');

/**
 * The nonce is also the age in seconds: `record(2)` was made at NOW - 2000 ms, so a higher nonce
 * means an older trade. `changes` come last and override the defaults.
 */
const record = (nonce: number, changes: Partial<BrokerTradeRecord> = {}): BrokerTradeRecord => ({
  nonce,
  timestamp: NOW - nonce * 1000,
  role: 'maker',
  user_id: 5,
  username: 'client',
  broker_code: 'BROKER1',
  state: { value: 'initial' },
  request_state: 'cancelled',
  trades: [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy', amount: 10, price: 100_000 }],
  maker: { client_link_name: 'Amber' },
  taker: { client_link_name: 'brown bear' },
  ...changes,
});

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

/**
 * The history hook loads only once the store says that the user is connected, so the connection is
 * set here as well.
 */
async function logIn(app: ReturnType<typeof createTestApp>) {
  await app.logIn();
  app.store.dispatch(inventoryActions.setConnectionState(true));
}

describe('a request that a broker made', () => {
  const REQUESTS = 'private/get_block_trade_requests';
  const CHANNEL = 'block_trade_confirmations.any';

  async function open(requests: BrokerTradeRecord[], searchQuery = '') {
    const app = createTestApp({ [REQUESTS]: requests });
    await logIn(app);
    const { result } = renderHook(() => useBrokerRecentTrades({ currencyFilter: 'ALL', searchQuery }), app);
    await passTime(0);
    return {
      report: (trade: BrokerTradeRecord) => app.notify(CHANNEL, trade),
      // Reads `result.current` at each call, so it gives the rows of the latest render.
      listed: () => result.current.rows.map(({ nonce, request_state }) => `${nonce} ${request_state}`),
    };
  }

  test('appears on top as soon as it expires without a decision', async () => {
    const end = NOW + BLOCK_TRADE_VALIDITY_TIME;
    const { listed } = await open([
      record(1),
      record(2, { request_state: 'pending' }),
      record(400, { request_state: 'pending' }),
    ]);
    // The request of 400 seconds ago was past its validity when it was loaded, so it expires at
    // once. The one of 2 seconds ago is still pending and thus hidden.
    expect(listed()).toEqual(['400 expired', '1 cancelled']);
    // Request 2 expires at `end - 2000`. This stops one millisecond before, and the next step
    // reaches that very moment, which already counts as expired.
    await passTime(end - 2000 - NOW - 1);
    expect(listed()).toHaveLength(2);
    await passTime(1);
    expect(listed()).toEqual(['2 expired', '400 expired', '1 cancelled']);
  });

  test('is listed once, and moves to the top with each report, whichever side that is about', async () => {
    const { report, listed } = await open([record(1), record(2), record(3, { request_state: 'pending' })]);
    await report(record(3, { request_state: 'rejected' }));
    await report(record(2, { request_state: 'executed', role: 'taker' }));
    expect(listed()).toEqual(['2 executed', '3 rejected', '1 cancelled']);
    // Request 3 was pending at first. After its rejection, the passing of its validity must not
    // add or change a row.
    await passTime(BLOCK_TRADE_VALIDITY_TIME);
    expect(listed()).toHaveLength(3);
  });

  test.each([
    ['  BRO', ['1', '2']],
    ['brown ', ['1']],
    ['  ', ['1', '2', '3']],
    ['bear', []],
  ])('is found by %j if the name of a side starts with it', async (query, found) => {
    // Request 1 keeps Amber and brown bear, 2 has only Brook, and 3 has Amber and Cedar. "  BRO"
    // becomes "bro" and finds 1 and 2, while "brown " keeps its trailing space and finds just 1.
    // Blanks alone match every name, and "bear" fails as it isn't at the start of one.
    const other = { client_link_name: 'Cedar' };
    const { listed } = await open(
      [record(1), record(2, { maker: { client_link_name: 'Brook' }, taker: undefined }), record(3, { taker: other })],
      query,
    );
    expect(listed().map((text) => text.split(' ')[0])).toEqual(found);
  });
});

test('the history skips pages without a broker, reaches the oldest trade and lists each once', async () => {
  // Every seventh trade has a broker; the user made the others without one
  const trades = [...Array(45).keys()].map((index) =>
    record(index, { id: `BLOCK-${index}`, broker_code: index > 2 && index % 7 === 0 ? 'BROKER1' : null }),
  );
  // Collects the start of each page asked for, to prove below that no page is loaded twice.
  const asked: unknown[] = [];
  const app = createTestApp({
    'private/get_block_trades': ({ start_id, count, currency }: { [name: string]: unknown }) => {
      asked.push(start_id);
      // Any currency gets an empty answer, so rows that remain after the switch to "btc" would be
      // left over from "ALL".
      if (currency) return [];
      // A page begins with the trade `start_id` itself, so neighbouring pages share one trade,
      // which must not be listed twice.
      const start = start_id ? trades.findIndex(({ id }) => id === start_id) : 0;
      return trades.slice(start, start + Number(count));
    },
  });
  await logIn(app);
  const { result, rerender } = renderHook(({ currency }) => useBrokerageHistory({ currency, count: 5 }), {
    ...app,
    initialProps: { currency: 'ALL' },
  });
  const listed = () => result.current.history.map(({ id }) => id);
  await passTime(0);
  // Trades 0 to 4 have no broker, so the next page, 4 to 8, follows without a call and brings
  // trade 7.
  expect(listed()).toEqual(['BLOCK-7']);
  // Ends after the page that starts at trade 44: it has one row, fewer than the 5 asked for.
  while (result.current.hasMore) await act(() => result.current.fetchBrokerageHistory());
  expect(listed()).toEqual([7, 14, 21, 28, 35, 42].map((index) => `BLOCK-${index}`));
  expect(new Set(asked).size).toBe(asked.length);

  rerender({ currency: 'btc' });
  await passTime(0);
  expect([listed(), result.current.hasMore]).toEqual([[], false]);
});
