/*
 * Runs `useLastTrades` against a small simulated market and compares the sequence numbers it shows
 * with the expected ranges. `open` answers the requests and records their parameters, while the
 * tests load pages, queue failures and push new trades through the channel. The market is read
 * anew for each request, so a test can let it grow while the hook is mounted.
 */
import { act, renderHook } from '@testing-library/react';
import type { LastTradesParams } from '../api-client/methods/market';
import type { PublicTradeRecord } from '../api-client/types/orders';
import { createTestApp } from '../testing/createTestApp';
import { until } from '../testing/until';
import { useLastTrades } from './useLastTrades';

/**
 * The cast hides that all other fields are missing: a hook that starts to read one of them would
 * get undefined here.
 */
const trade = (trade_seq: number) => ({ trade_id: `t${trade_seq}`, trade_seq }) as PublicTradeRecord;

/** An instrument with trades 1 to `newest`, of which those from `firstRecent` on count as recent. */
function open(market: { newest: number; firstRecent: number }) {
  const asked: Partial<LastTradesParams>[] = [];
  const failures: unknown[] = [];
  const app = createTestApp({
    'public/get_last_trades_by_instrument': ({ instrument_name, sorting, ...params }: LastTradesParams) => {
      // Recorded before a failure is thrown, so `asked` includes the requests that failed.
      asked.push(params);
      // Failures are taken from the end of the array, and undefined lets a request succeed, as
      // does an empty array.
      const failure = failures.pop();
      if (failure) throw failure;
      // With trades 1 to 100 and 89 as the first recent one, a request for recent trades finds 12
      // of them, 100 to 89, and reports no more. A historical request can go back to trade 1,
      // starting from `end_seq` itself.
      const oldest = params.historical ? 1 : market.firstRecent;
      const end = params.end_seq ?? market.newest;
      const trades = Array.from({ length: Math.max(0, end - oldest + 1) }, (_, index) => trade(end - index));
      return { trades: trades.slice(0, params.count), has_more: trades.length > (params.count ?? 0) };
    },
  });
  const { result } = renderHook(() => useLastTrades({ count: 30, instrumentName: 'BTC-PERPETUAL' }), app);
  return {
    app,
    asked,
    failures,
    result,
    load: () => act(() => result.current.loadTrades()),
    shown: () => result.current.trades.map(({ trade_seq }) => trade_seq),
  };
}

/** The numbers from `newest` down to `oldest`. */
const down = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => newest - index);

// `pages` holds the oldest number shown after each load. In the first case, 12 recent trades leave
// 30 - 12 = 18 for the page, so the same load also asks for 18 older ones from 88 down and ends at
// 71. A repeated 1 is a load after the end, which must not add a request.
test.each([
  {
    name: 'recent trades that run out are followed by older ones at once',
    market: { newest: 100, firstRecent: 89 },
    pages: [71, 41, 11, 1],
    asked: [
      { count: 30, historical: false },
      { count: 18, historical: true, end_seq: 88 },
      { count: 30, historical: true, end_seq: 70 },
      { count: 30, historical: true, end_seq: 40 },
      { count: 30, historical: true, end_seq: 10 },
    ],
  },
  {
    name: 'a full page of recent trades has more, and nobody asks for 0 trades',
    market: { newest: 60, firstRecent: 31 },
    pages: [31, 1, 1],
    asked: [
      { count: 30, historical: false },
      { count: 30, historical: true, end_seq: 30 },
    ],
  },
  {
    name: 'an instrument without trades is asked about once',
    market: { newest: 0, firstRecent: 1 },
    pages: [1, 1],
    asked: [{ count: 30, historical: false }],
  },
])('$name', async ({ market, pages, asked: expected }) => {
  const { load, shown, asked } = open(market);
  for (const oldest of pages) {
    await load();
    expect(shown()).toEqual(down(market.newest, oldest));
  }
  expect(asked).toEqual(expected);
});

test('loaded trades stay when the rest of the page fails, and the rest is requested again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { load, shown, asked, failures, result } = open({ newest: 100, firstRecent: 89 });
  // The undefined is taken first: the recent trades arrive, and the request for the 18 older ones
  // fails.
  failures.push(new Error('busy'), undefined);
  await load();
  expect(shown()).toEqual(down(100, 89));
  expect(result.current).toMatchObject({ hasMore: true, isLoading: false, error: new Error('busy') });
  await load();
  expect(shown()).toEqual(down(100, 71));
  // The second load repeats the failed request, with 18 trades up to number 88, instead of
  // starting a full page.
  expect(asked[2]).toEqual(asked[1]);
  jest.restoreAllMocks();
});

test('new trades come first while the screen has the focus, each once', async () => {
  const { app, load, shown } = open({ newest: 2, firstRecent: 1 });
  const channel = 'trades.BTC-PERPETUAL.100ms';
  // Pushed before the first page has loaded: trade 2 is also in that page and must not show twice,
  // while trade 3 comes from the channel alone.
  app.notify(channel, [trade(2), trade(3)]);
  await load();
  expect(shown()).toEqual([3, 2, 1]);
  app.setFocus(false);
  expect(app.subscribed()).toEqual([]);
});

test('a list that stays open for days starts again with its first page, without missing a trade', async () => {
  const market = { newest: 30, firstRecent: 1 };
  const { app, load, shown } = open(market);
  await load();
  for (const newest of [3000, 5030]) {
    const before = market.newest;
    // The market moves on before the push, so a request that the push sets off already finds the
    // new trades.
    market.newest = newest;
    app.notify('trades.BTC-PERPETUAL.100ms', down(newest, before + 1).map(trade));
  }
  // After 2970 and then 2030 pushed trades, the list is back to 30, from 5030 to 5001. The next
  // push makes it 31, and a load adds the 30 below, down to 4971.
  await until(() => shown().length === 30);
  app.notify('trades.BTC-PERPETUAL.100ms', [trade(5031)]);
  expect(shown()).toEqual(down(5031, 5001));
  await load();
  expect(shown()).toEqual(down(5031, 4971));
});
