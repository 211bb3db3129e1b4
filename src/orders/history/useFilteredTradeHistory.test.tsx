/*
 * Checks that the trade history hook lists trades without gaps or repeats, against a fake exchange
 * whose pages begin with the trade named by `end_id`. `open` logs in, renders the hook and returns
 * the request log, a queue of failures and helpers to load and read the list. The table of
 * accounts checks page ends and requests; the last test covers a failure, channel reports and a
 * logout.
 */
import { act, renderHook } from '@testing-library/react';
import type { UserTradesByCurrencyParams } from '../../api-client/methods/trading';
import type { UserTradeRecord } from '../../api-client/types/orders';
import { createTestApp } from '../../testing/createTestApp';
import { useFilteredTradeHistory } from './useFilteredTradeHistory';

const trade = (id: number) => ({ trade_id: `${id}`, timestamp: id }) as UserTradeRecord;

/** The numbers from `newest` down to `oldest`. */
const down = (newest: number, oldest: number) =>
  Array.from({ length: newest - oldest + 1 }, (_, index) => newest - index);

/** An account with trades 1 to `newest`, of which those from `firstRecent` on count as recent. */
async function open({ newest = 0, firstRecent = 1, isRepeating = false }) {
  const asked: object[] = [];
  const failures: unknown[] = [];
  const app = createTestApp({
    'private/get_user_trades_by_currency': (params: UserTradesByCurrencyParams) => {
      const { count = 0, historical, end_id = newest } = params;
      asked.push({ count, historical, end_id: params.end_id });
      // One queued failure is used up per request, after the request was logged, so the retry
      // succeeds and both requests can be compared.
      const failure = failures.pop();
      if (failure) throw failure;
      const last = historical && !isRepeating ? firstRecent - 1 : newest;
      const trades = down(Math.min(Number(end_id), last), historical ? 1 : firstRecent).map(trade);
      return { trades: trades.slice(0, count), has_more: trades.length > count };
    },
  });
  await app.logIn();
  const { result } = renderHook(() => useFilteredTradeHistory({ kind: 'ALL', currency: 'BTC' }), app);
  await act(async () => {});
  return {
    app,
    asked,
    failures,
    result,
    load: () => act(() => result.current.loadMore()),
    shown: () => result.current.rows.map(({ trade_id }) => Number(trade_id)),
  };
}

// In the first account, recent trades 40 to 36 fill 5 of 15 places. The top-up asks for 11 from 37
// and gets 35 to 25; 25 is held back, so the first view ends at 26. `oldest` has one entry for the
// first view and one per load, even for a load that finds nothing left.
test.each([
  {
    name: 'a short recent page is filled up with historical trades',
    account: { newest: 40, firstRecent: 36 },
    // The last trade of a page is listed with the next page, which begins with it
    oldest: [26, 12, 1],
    asked: [
      { count: 15, historical: false },
      { count: 11, historical: true, end_id: '37' },
      { count: 15, historical: true, end_id: '25' },
      { count: 15, historical: true, end_id: '11' },
    ],
  },
  {
    name: 'a full last page of recent trades is followed by the historical ones',
    account: { newest: 30, firstRecent: 16 },
    oldest: [16, 1, 1],
    asked: [
      { count: 15, historical: false },
      { count: 15, historical: true, end_id: '16' },
    ],
  },
  {
    name: 'an account without recent trades',
    account: { newest: 3, firstRecent: 4 },
    oldest: [1],
    asked: [
      { count: 15, historical: false },
      { count: 15, historical: true },
    ],
  },
])('lists each trade once, the oldest too: $name', async ({ account, oldest, asked }) => {
  for (const isRepeating of [false, true]) {
    const history = await open({ ...account, isRepeating });
    for (const [page, last] of oldest.entries()) {
      if (page > 0) await history.load();
      // Repeated trades shift the page ends and the requests, so with them only the finished list
      // is compared.
      if (!isRepeating) expect(history.shown()).toEqual(down(account.newest, last));
    }
    while (history.result.current.hasMore) await history.load();
    expect(history.shown()).toEqual(down(account.newest, 1));
    if (!isRepeating) expect(history.asked).toEqual(asked);
  }
});

test('a failed page is requested again, and nothing is left after a logout', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { app, asked, failures, load, shown, result } = await open({ newest: 40, firstRecent: 10 });
  failures.push(new Error('busy'));
  // The first page held back trade 26; this failed request names 26 and must leave rows 40 to 27
  // as they are.
  await load();
  expect(result.current.error).toBeDefined();
  expect(shown()).toEqual(down(40, 27));
  await load();
  expect(asked[2]).toEqual(asked[1]);
  expect(shown()).toEqual(down(40, 13));

  app.notify('user.trades.any.BTC.100ms', [trade(41), trade(42)]);
  expect(shown()).toEqual(down(42, 13));
  await app.logOut();
  expect(shown()).toEqual([]);
  jest.restoreAllMocks();
});
